import type { RecruitDetail } from '../../../../src/core/api/city-game-company';
import { CompanyMode, EventRecordType, StoreHouseType } from '../../../../src/core/enums/city-game';
import type { Clock } from '../../../clock';
import { Refusal } from '../../../refusal';
import type { Events } from '../../days/events';
import { resItems } from '../../goods/goods';
import type { People } from '../../people/people';
import { neighbours } from '../../people/residents';
import type { Companies, Company } from '../companies';
import { configOf } from '../company-configs';

/** A post as general manager, held or left. */
export interface Post {
  companyId: number;
  userId: number;
  joinedS: number;
  /** 0 while he still holds it. */
  leftS: number;
  dailyWage: number;
}

interface Vacancy {
  id: number;
  company: Company;
  dailyWage: number;
  description: string;
  updateDate: number;
  /** User ids. */
  applicants: number[];
}

const secondMS = 1000;

/** Who runs companies for others, and who looks for whom. A person holds one post at a time. */
export class Posts {
  /** Newest first. */
  readonly all: Post[] = [];
  private vacancies: Vacancy[] = [];
  private count = 0;
  constructor(
    private readonly clock: Clock,
    private readonly companies: Companies,
    private readonly events: Events,
    private readonly people: People,
  ) {}

  companyOf(userId: number) {
    return this.companies.all.find(({ proManagerId }) => proManagerId > 1 && proManagerId === Number(userId));
  }
  postAt({ id, proManagerId }: Company) {
    return this.all.find(({ companyId, userId, leftS }) => companyId === id && userId === proManagerId && !leftS);
  }

  appoint(company: Company, userId: number, dailyWage: number, joinedS = this.clock.nowS) {
    this.checkFree(company);
    const other = this.companyOf(userId);
    if (other) throw new Refusal(2091, `${this.people.nameOf(userId)}已经是${other.name}的总经理`);
    company.proManagerId = Number(userId);
    this.all.unshift({ companyId: company.id, userId: Number(userId), joinedS, leftS: 0, dailyWage });
    this.withdraw(company);
  }
  private checkFree({ mode, proManagerId }: Company) {
    if (mode !== CompanyMode.PVP) throw new Refusal(2092, '拓市模式的公司才能聘请总经理');
    if (proManagerId > 1) throw new Refusal(2090, '公司已经有总经理了');
  }
  /** The general manager leaves or has to go. */
  end(company: Company) {
    const post = this.postAt(company);
    company.proManagerId = 0;
    if (!post) return;
    post.leftS = this.clock.nowS;
    const { bossId, name } = company;
    const text = (who: string) => `${who}不再担任${name}的总经理。`;
    this.events.tellBoss(company, EventRecordType.ApplyProManager, text(this.people.nameOf(post.userId)));
    if (post.userId !== bossId)
      this.events.add(StoreHouseType.Person, post.userId, EventRecordType.ApplyProManager, text('你'));
  }

  publish(company: Company, dailyWage: number, description: string) {
    this.checkFree(company);
    if (!(dailyWage > 0)) throw new Refusal(2093, '薪资为大于0的数值');
    this.withdraw(company);
    const id = ++this.count;
    this.vacancies.push({ id, company, dailyWage, description, updateDate: this.clock.nowMS, applicants: [] });
  }
  /** Somebody among the neighbours is always looking for a post. */
  callNeighbours(company: Company) {
    const id = this.vacancyOf(company)?.id ?? 0;
    const looking = neighbours.filter(person => person.id !== company.bossId && !this.companyOf(person.id));
    for (const [turn, waitS] of [15, 60].entries()) {
      const candidate = looking[(id + turn) % looking.length];
      this.clock.after(waitS * secondMS, () => {
        if (this.vacancyOf(company)?.id === id) this.apply(company, candidate.id);
      });
    }
  }
  withdraw(company: Company) {
    this.vacancies = this.vacancies.filter(vacancy => vacancy.company !== company);
  }
  vacancyOf(company: Company) {
    return this.vacancies.find(vacancy => vacancy.company === company);
  }

  apply(company: Company, userId: number) {
    const vacancy = this.vacancyOf(company);
    if (!vacancy) throw new Refusal(2094, '该公司已经停止招聘');
    if (company.bossId === userId) throw new Refusal(2095, '不能应聘自己的公司');
    if (vacancy.applicants.includes(userId)) throw new Refusal(2096, '已经申请过了，请耐心等待公司回复');
    if (this.companyOf(userId)) throw new Refusal(2091, '你已经是其他公司的总经理');
    vacancy.applicants.push(userId);
    const text = `${this.people.nameOf(userId)}应聘公司的总经理。`;
    this.events.add(StoreHouseType.Company, company.id, EventRecordType.ApplyProManager, text);
  }
  /** A resident takes the first good applicant for his own company. */
  answerAsResident(company: Company, userId: number) {
    this.clock.after(20 * secondMS, () => {
      if (this.vacancyOf(company)?.applicants.includes(userId) && !this.companyOf(userId)) this.accept(company, userId);
    });
  }
  accept(company: Company, userId: number) {
    const vacancy = this.vacancyOf(company);
    if (!vacancy?.applicants.includes(Number(userId))) throw new Refusal(2097, '该应聘已经失效');
    this.appoint(company, userId, vacancy.dailyWage);
    const text = `${company.name}聘请你为总经理，日薪 ${vacancy.dailyWage} 钻石。`;
    this.events.add(StoreHouseType.Person, userId, EventRecordType.ApplyProManager, text);
  }

  /** Vacancies as `userId` sees them. */
  listFor(userId: number, cityId: number): (RecruitDetail & Pick<Vacancy, 'updateDate'>)[] {
    return this.vacancies
      .filter(({ company }) => company.cityId === Number(cityId))
      .map(({ id, company, dailyWage, description, updateDate, applicants }) => ({
        id,
        workPlayerCompanyId: company.id,
        companyConfigName: configOf(company.companyId, company.level)?.name ?? '',
        companyName: company.name,
        bossName: this.people.nameOf(company.bossId),
        dailyWage,
        description,
        skillStrs: configOf(company.companyId, company.level)?.skillStrs ?? '',
        isApplyProManager: applicants.includes(userId),
        updateDate,
      }));
  }
}

/** Whether somebody knows what a level of a company type asks of whoever runs it. */
export function isSkilled(people: People, userId: number, companyId: number, level: number) {
  const { skills } = people.citizen(userId);
  return resItems(configOf(companyId, level)?.skillStrs ?? '').every(({ id, num }) =>
    skills.some(skill => skill.skillId === id && skill.level >= num),
  );
}
