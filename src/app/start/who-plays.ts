import { UserData } from '../../core/data/user-data';
import { askWhoPlays } from '../../core/rpc/asked-ahead';
import { installed } from './phone-bridge';

// Runs as soon as it is imported, before all other files of the app: a slow phone takes half a second to take them up,
// and meanwhile the server can say who plays. An installed app first has to learn from the phone what it tells the
// server; a return from WeChat signs in first.
if (!installed() && !/[?&]code=/.test(location.search)) void askWhoPlays(() => UserData.inst.userInfo.getData());
