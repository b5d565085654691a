/** Codes that the transport itself acts on or makes; business outcomes travel inside `result`. */
export enum RpcErrorCode {
  /** A failure on this side: no network, no answer, cancelled. */
  SYSTEM = -1,
  UNKONW = 1001,
  NOT_FOUND = 1002,
  NOT_BOUND_3RD = 2001,
  NO_SIGNATURE = 3001,
  INVALID_AUTHTYPE = 3002,
  NOT_SET_AUTH = 3003,
  DIGEST_MISMATCH = 3004,
  MAX_RETRY = 3005,
  NEED_PUZZLE_VERIFY = 3100,
}
