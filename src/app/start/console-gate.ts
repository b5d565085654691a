import { systemConfig } from '../../core/settings/system-config';
import { storage } from '../../core/storage/storage';
import { StorageKeys } from '../../core/storage/storage-keys';

/** Lets console output through while the switch of the settings page is on. */
export function installConsoleGate() {
  for (const level of ['log', 'warn', 'error'] as const) {
    const write = console[level].bind(console);
    console[level] = (...values: unknown[]) => {
      if (systemConfig.consoleLog) write(...values);
    };
  }
}
/** The switch as the user last left it. */
export async function checkLogTurn() {
  systemConfig.consoleLog = (await storage.get(StorageKeys.logTurn)) !== 'false';
}
