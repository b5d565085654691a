import { followOtherWindows } from '../../core/data/other-windows';
import { UserData } from '../../core/data/user-data';
import { askWhoPlays } from '../../core/rpc/asked-ahead';

followOtherWindows(); // first: what another one changes after the question, this one would never hear of

// Runs as soon as it is imported, before all other files of the app: a slow phone takes half a second to take them up,
// and meanwhile the server can say who plays. A return from WeChat signs in first.
if (!/[?&]code=/.test(location.search)) void askWhoPlays(() => UserData.inst.userInfo.getData());
