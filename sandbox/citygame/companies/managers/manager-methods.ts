import { RecruitProManagerState, TransferEventCode } from '../../../../src/core/enums/city-game';
import type { Methods } from '../../../contract';
import { Refusal } from '../../../refusal';
import { page, select } from '../../../list-query';
import { companyToOwn, companyToRun, companyToSee } from '../rights';
import { compensation } from '../running';
import { isSkilled } from './posts';

export const managerMethods: Methods<'cityGameCompany'> = {
  getProManagerCompanyInfo({ proManagerId }, { world }) {
    const company = world.cityGame.posts.companyOf(proManagerId);
    if (!company) return {};
    const { id, bossId, name } = company;
    return { company: { id, bossId, name, proManagerId: company.proManagerId } };
  },
  getProManagerExpRecord: ({ managerUserId, workPlayerCompanyId }, { world: { cityGame } }) => ({
    expDetailInfos: cityGame.posts.all
      .filter(({ userId }) => userId === Number(managerUserId))
      .filter(({ companyId }) => !workPlayerCompanyId || companyId === Number(workPlayerCompanyId))
      .map(({ companyId, joinedS, leftS, dailyWage }) => ({
        companyName: cityGame.companies.byId(companyId)?.name ?? '',
        joinedCompanyTimeS: joinedS,
        leaveCompanyTimeS: leftS,
        dailyWage,
      })),
  }),

  getProManagerRecruitList({ cityId, state, workPlayerCompanyId, ...query }, { world, session }) {
    if (Number(state) !== RecruitProManagerState.Publish) return { recruitDetailList: [] };
    const vacancies = world.cityGame.posts
      .listFor(session.me.id, cityId)
      .filter(vacancy => !workPlayerCompanyId || vacancy.workPlayerCompanyId === Number(workPlayerCompanyId));
    return { recruitDetailList: select(vacancies, query) };
  },
  publishProManagerRecruitInfo({ playerCompanyId, dailyWage, description }, call) {
    const company = companyToOwn(playerCompanyId, call);
    const { posts } = call.world.cityGame;
    posts.publish(company, Number(dailyWage), String(description ?? '').slice(0, 30));
    posts.callNeighbours(company);
    return {};
  },
  deleteProManagerRecruitInfo({ playerCompanyId }, call) {
    call.world.cityGame.posts.withdraw(companyToOwn(playerCompanyId, call));
    return {};
  },

  applyProManager({ playerCompanyId }, { world: { cityGame }, session: { me } }) {
    const company = cityGame.companies.byId(playerCompanyId);
    if (!company) throw new Refusal(2060, '没有找到该公司');
    if (!isSkilled(cityGame.people, me.id, company.companyId, company.level))
      throw new Refusal(2098, '还没有达到技能要求，请先升级技能');
    cityGame.posts.apply(company, me.id);
    if (!cityGame.accounts.all.some(({ id }) => id === company.bossId)) cityGame.posts.answerAsResident(company, me.id);
    return {};
  },
  getProManagerApplyRecord({ workPlayerCompanyId, pageNum, pageSize }, call) {
    const { people, posts } = call.world.cityGame;
    const company = companyToSee(workPlayerCompanyId, call);
    const applicants = page(posts.vacancyOf(company)?.applicants ?? [], pageNum, pageSize);
    return {
      applyDetailInfos: applicants.map(id => ({ managerUserId: id, workPlayerCompanyId, userName: people.nameOf(id) })),
    };
  },
  agreeProManagerApply({ managerUserId, playerCompanyId }, call) {
    call.world.cityGame.posts.accept(companyToOwn(playerCompanyId, call), managerUserId);
    return {};
  },
  directlyBecomeProManager({ managerUserId, playerCompanyId }, call) {
    const company = companyToOwn(playerCompanyId, call);
    if (Number(managerUserId) !== call.session.me.id) throw new Refusal(2099, '其他人需要先应聘');
    call.world.cityGame.posts.appoint(company, managerUserId, 0);
    return {};
  },
  updateProManagerDailyWage({ playerCompanyId, dailyWage }, call) {
    const post = call.world.cityGame.posts.postAt(companyToOwn(playerCompanyId, call));
    if (!post) throw new Refusal(2089, '公司还没有总经理');
    if (!(dailyWage > 0)) throw new Refusal(2093, '薪资为大于0的数值');
    post.dailyWage = Number(dailyWage);
    return {};
  },
  fireProManager({ managerUserId, playerCompanyId }, call) {
    const { people, posts, warehouses } = call.world.cityGame;
    const company = companyToRun(playerCompanyId, call);
    if (company.proManagerId !== Number(managerUserId)) throw new Refusal(2089, '该总经理已经离职');
    // Who leaves by himself gets nothing; whom the chairman sends away is compensated, whatever the call says.
    if (company.proManagerId !== call.session.me.id) {
      const { house } = people.citizen(company.proManagerId);
      const code = TransferEventCode.SYSTEM_GRANT;
      warehouses.move(company.house, house, compensation(call.world.cityGame, company), '总经理离职补偿', code);
    }
    posts.end(company);
    return {};
  },
};
