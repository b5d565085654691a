// One call to the platform server: how it is posted, how it ends, and what it may ask of the player meanwhile.

export interface RpcError {
  code: number;
  message: string;
  /** A box has said it to the player already. */
  isTold?: boolean;
  /** Nobody is signed in: that comes before any other try. */
  needsPlayer?: boolean;
}
/** What every call ends with; it never fails otherwise. */
export interface RpcResult<R = unknown> {
  error?: RpcError;
  result?: R;
}
export interface Reply extends RpcResult {
  newCookies?: Record<string, { value?: string }>;
}
/** A call as it is posted. The members are sent in the order in which they were set. */
export interface RpcRequestBody {
  jsonrpc: '2.0';
  id: string;
  method: string;
  params?: unknown;
  cookies?: Record<string, string | undefined>;
  signature?: { authType: string; digest: string };
  [fact: string]: unknown;
}
/** What the client asks of the screens: handed in, since it stands below them. */
export interface RpcHelp {
  /**
   * Six digits; fails with an RpcError when the user closes the input. `hint` says what they pay, `fault` what was wrong
   * with the last ones.
   */
  payPasswordFromInput(hideSetPayPwdLink: boolean, hint?: string, fault?: string): Promise<string>;
  /** Remembers where the player is; the answer tells whether he is still there. */
  placeOfPlayer(): () => boolean;
  alertMsg(message: string): void;
  alertNoPayPassword(): void;
  puzzleVerify(): Promise<boolean>;
}
