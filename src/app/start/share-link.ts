import { localStorageDefine } from '../../core/storage/local-storage';
import { compileUrlBySearch } from '../../core/util/page-address';

const cityGame = 'page-city-game-home';
/** What a share link may open, by the page's selector, and the parameters it may give. */
const sharedPages: Record<string, readonly string[]> = {
  [cityGame]: [],
  'page-game-detail': ['onegameId', 'hand'],
  'goods-detail': ['itemId'],
  'asymmetric-auction-detail': ['itemId'],
  'post-detail': ['shareInto'],
};
/** What links into the city game give; it is for signed-in players only. */
export const intoCityGame = 'RoviVora';

export interface ShareLink {
  selector: string;
  /** The page's parameters, or the text `intoCityGame`. */
  params: unknown;
}

/** The page that a share link in the address names. The sharer's invite code is kept for the registration. */
export function intoAppByShareUrl(): ShareLink | undefined {
  const text = compileUrlBySearch()['shareinto'];
  if (!text) return undefined;
  try {
    const bytes = Uint8Array.from(atob(decodeURIComponent(text)), sign => sign.charCodeAt(0));
    const { n, p, i } = JSON.parse(new TextDecoder().decode(bytes)) as { n?: unknown; p?: unknown; i?: unknown };
    if (i != null) localStorageDefine.setInviteCodeStorage(String(i));
    const selector = String(n);
    if (!Object.hasOwn(sharedPages, selector)) return undefined;
    if (selector === cityGame) return { selector, params: intoCityGame };
    const given = Object.entries(Object(p) as object).filter(([name]) => sharedPages[selector].includes(name));
    return { selector, params: Object.fromEntries(given) };
  } catch (error) {
    console.error('share link:', error);
    return undefined;
  }
}
