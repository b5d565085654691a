/*
 * Runs the icon block of the mining tab against a fake server, from the icons it sends to the
 * pages that open and the dots that show. The helper open builds the component and returns readers
 * of its buttons, which render before each look. Image links and local storage outlive a test, so
 * both are emptied before each one.
 */
import { TestBed } from '@angular/core/testing';
import { mediaData } from '../../core/data/media-data';
import { LinkType } from '../../core/enums/app';
import { fakeServer } from '../../core/rpc/fake-server';
import { localStorageDefine } from '../../core/storage/local-storage';
import { pageHelp } from '../../framework/page-help';
import { AppCenterComponent } from './app-center.component';

const union = { id: 31, name: '星河同盟', leaderId: 1 };
/**
 * Icon names with the method each calls. The last names getLocalStorage, which the host component
 * has but iconTargets doesn't.
 */
const icons = { 任务集市: 'goTaskPage', 零钱拍: 'toAsymmetryPage', 公会联盟: 'toUnionPage', 旧功能: 'getLocalStorage' };

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  localStorage.clear();
  mediaData.imagelinksItem.clear();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * Empty lists by default: a player with neither city nor union.
 */
function open({ codes = [], unions = [] }: { codes?: string[]; unions?: object[] }) {
  fakeServer({
    'picture.imageLinks': () => ({
      query: Object.entries(icons).map(([name, link]) => ({
        ...{ groupName: 'miningIcon', name, link, linkType: LinkType.method },
      })),
    }),
    'area.areaCodes': () => ({ codes }),
    'guild.unions': () => ({ unions }),
    'view.redDot': () => ({ visible: true }),
  });
  const center = TestBed.createComponent(AppCenterComponent);
  center.componentRef.setInput('visble', true);
  // Renders first, so a polling waitFor sees what arrived since its last try.
  const buttons = (selector = 'button') => {
    center.detectChanges();
    return Array.from((center.nativeElement as HTMLElement).querySelectorAll<HTMLButtonElement>(selector));
  };
  const names = (selector?: string) => buttons(selector).map(button => button.textContent.trim().split(' ')[0]);
  return { center, buttons, names };
}

// A city opens one log page, a union a second one after it, and without either the icon isn't
// there.
it.each([
  [{}, []],
  [{ codes: ['330100'] }, [['AreaGuildUnionLogPage', { areaCode: '330100' }]]],
  [
    { codes: ['330100'], unions: [union] },
    [
      ['AreaGuildUnionLogPage', { areaCode: '330100' }],
      ['UnionLogPage', { union }],
    ],
  ],
])('to whom %o belongs, the icon of the unions opens %o', async (access, opened) => {
  const page = vi.spyOn(pageHelp, 'open').mockResolvedValue(true);
  const { buttons, names } = open(access);
  // Four icons with access, three without, as the union icon is left out.
  await vi.waitFor(() => expect(names()).toHaveLength(opened.length ? 4 : 3));
  buttons().at(-1)!.click(); // names none of the targets
  // The union icon is third of four, so it stands just before the one without a target.
  if (opened.length) buttons().at(-2)!.click();
  await vi.waitFor(() => expect(page.mock.calls).toEqual(opened));
});

it('marks what has something new, and the small-change auctions until they were visited', async () => {
  const { center, names } = open({});
  await vi.waitFor(() => expect(names('.dot')).toEqual(['任务集市', '零钱拍']));
  // Storage alone changes nothing on the screen: the component reads it only in getLocalStorage,
  // hence the call that follows.
  localStorageDefine.setRedDotOnce('asymmetry', 'true');
  center.componentInstance.getLocalStorage();
  center.componentRef.setInput('visble', false);
  expect(names('.dot')).toEqual([]);
});
