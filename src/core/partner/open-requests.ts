import type { AuthTypeCode } from '../enums/app';
import { windowStorage } from '../storage/window-storage';
import { isArray } from '../util/records';
import type { LoginRequestBy3rd } from './partner-bridge';

/** What a partner game waits for. */
export interface OpenRequest {
  authType: AuthTypeCode.Login | AuthTypeCode.RechargeToken;
  data: Readonly<LoginRequestBy3rd>;
  /** The player has gone back without it, but what the game has to hear isn't known yet. */
  isGivenUp?: boolean;
}

const storageKey = 'partnerRequests';
/** The newest last. The phone may hand out each only once: a new start of the app goes on with those that it had. */
let open: OpenRequest[] | undefined;

function stored(): OpenRequest[] {
  try {
    const left: unknown = JSON.parse(windowStorage.get(storageKey) ?? '[]');
    if (isArray(left)) return left as OpenRequest[];
  } catch {
    // half of it, or somebody else's
  }
  return [];
}
function keep(requests: OpenRequest[]) {
  open = requests;
  windowStorage.set(storageKey, JSON.stringify(requests.map(({ authType, data }) => ({ authType, data }))));
}

/** A game that asks for the same again still has one request. */
export function openRequest(authType: OpenRequest['authType'], data: LoginRequestBy3rd): OpenRequest {
  const all = (open ??= stored());
  const text = JSON.stringify(data);
  const known = all.find(request => request.authType === authType && JSON.stringify(request.data) === text);
  const request = known ?? { authType, data: structuredClone(data) };
  request.isGivenUp = false; // the player is back
  keep([...all.filter(other => other !== request), request]);
  return request;
}
/** The game has its answer. */
export const closeRequest = (request: OpenRequest) => keep((open ?? []).filter(other => other !== request));

/** Those that wait for the player, the newest first: he has just come from that game. */
export const waitingRequests = () => (open ??= stored()).filter(({ isGivenUp }) => !isGivenUp).reverse();
