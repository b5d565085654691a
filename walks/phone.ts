import { Browser, BrowserContextOptions, Page, chromium } from 'playwright-core';
import { afterEach, beforeAll } from 'vitest';
import { Sandbox, startSandbox } from '../sandbox/server';
import { putAhead } from './clock';
import { NativeApp, appUrl, installNativeApp } from './native-app';
import { signIn } from './sign-in';

export interface Phone {
  page: Page;
  sandbox: Sandbox;
  /** What the app wrote to the console as an error, and errors nobody caught. */
  errors: string[];
  /** Saves what the phone shows as .dev/shots/<name>.png, to look at. */
  shot(name: string): Promise<unknown>;
  /** Signs in as one of the sandbox's players, or as a new one, through the sign-in page. */
  signIn(phone: string, code?: string): Promise<void>;
}

interface Options extends BrowserContextOptions {
  app?: NativeApp;
  sandbox?: Sandbox;
  ahead?: boolean;
  /** The folder of a browser of the phone's own, which keeps there what outlives its process. */
  profile?: string;
}

const executablePath = process.env['CHROMIUM'] ?? '/usr/bin/chromium';
const www = process.env['WWW'] ?? 'www';

/** For all files that a worker walks through; it ends with the worker. */
let browser: Browser | undefined;

/** Gives each walk a phone with a fresh sandbox behind it. One that fails leaves a picture of its phone, and what that has said last. */
export function usePhones() {
  const open: (() => Promise<unknown>)[] = [];
  const inUse: { page: Page; said: string[] }[] = [];
  beforeAll(async () => {
    if (browser?.isConnected()) return;
    browser = await chromium.launch({ executablePath });
  });
  afterEach(async ({ task }) => {
    const phones = inUse.splice(0);
    if (task.result?.state === 'fail')
      for (const [i, { page, said }] of phones.entries()) {
        const path = `.dev/shots/failed-${task.id}-${i + 1}.png`;
        await page.screenshot({ path, timeout: 5000 }).catch(() => undefined); // it may be gone
        console.log(`${task.name}: ${path}\n${said.slice(-40).join('\n')}`);
      }
    await Promise.all(open.splice(0).map(close => close()));
  });

  /**
   * A phone browser at an address; with `app` the installed app, with another phone's `sandbox` in the same world. Without
   * `ahead` each file of the app comes when it is needed, however fast or slow the machine is.
   */
  return async (
    path = '',
    { app, sandbox: shared, ahead = false, profile, ...options }: Options = {},
  ): Promise<Phone> => {
    const sandbox = shared ?? (await startSandbox({ www, ahead }));
    const phone = {
      viewport: { width: 390, height: 844 },
      deviceScaleFactor: 2,
      isMobile: true,
      hasTouch: true,
      locale: 'zh-CN',
      timezoneId: 'Asia/Shanghai',
      ...options,
    };
    const context = await (profile
      ? chromium.launchPersistentContext(profile, { executablePath, ...phone })
      : browser!.newContext(phone));
    open.push(
      async () => {
        if (page.isClosed()) return; // its browser has been killed
        await context.unrouteAll({ behavior: 'ignoreErrors' });
        await context.close();
      },
      async () => shared ?? sandbox.close(),
    );
    context.setDefaultTimeout(60_000); // for other windows, too
    const page = await context.newPage();
    const errors: string[] = [];
    page.on('pageerror', error => errors.push(String(error)));
    page.on('console', message => message.type() === 'error' && errors.push(message.text()));
    const said: string[] = [];
    const note = (text: string) => said.push(`${new Date().toISOString().slice(14, 23)} ${text.slice(0, 200)}`);
    page.on('console', message => note(message.text()));
    page.on('framenavigated', frame => note(`at ${frame.url()}`));
    inUse.push({ page, said });
    // by the server's clock: what the phone shows depends on no day either
    await putAhead(page, sandbox.world.clock.nowMS - (await page.evaluate(() => Date.now())));
    if (app) await installNativeApp(context, sandbox.url, app);
    await page.goto((app ? appUrl : sandbox.url) + path);
    return {
      page,
      sandbox,
      errors,
      shot: name => page.screenshot({ path: `.dev/shots/${name}.png` }),
      signIn: (phone, code) => signIn(page, sandbox, phone, code),
    };
  };
}
