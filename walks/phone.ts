import { Browser, BrowserContextOptions, Page, chromium } from 'playwright-core';
import { afterAll, afterEach, beforeAll } from 'vitest';
import { Sandbox, startSandbox } from '../sandbox/server';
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

const www = process.env['WWW'] ?? 'www';
let browser: Browser;

/** Gives the walks of a file one browser, and each walk a phone with a fresh sandbox behind it. */
export function usePhones() {
  const open: (() => Promise<unknown>)[] = [];
  beforeAll(async () => {
    browser = await chromium.launch({ executablePath: process.env['CHROMIUM'] ?? '/usr/bin/chromium' });
  });
  afterEach(async () => {
    await Promise.all(open.splice(0).map(close => close()));
  });
  afterAll(() => browser?.close());

  /** A phone browser at an address; with `app` the installed app, with another phone's `sandbox` in the same world. */
  return async (
    path = '',
    { app, sandbox: shared, ...options }: BrowserContextOptions & { app?: NativeApp; sandbox?: Sandbox } = {},
  ): Promise<Phone> => {
    const sandbox = shared ?? (await startSandbox({ www }));
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      deviceScaleFactor: 2,
      isMobile: true,
      hasTouch: true,
      locale: 'zh-CN',
      timezoneId: 'Asia/Shanghai',
      ...options,
    });
    open.push(
      () => context.unrouteAll({ behavior: 'ignoreErrors' }).then(() => context.close()),
      async () => shared ?? sandbox.close(),
    );
    const page = await context.newPage();
    const errors: string[] = [];
    page.on('pageerror', error => errors.push(String(error)));
    page.on('console', message => message.type() === 'error' && errors.push(message.text()));
    page.setDefaultTimeout(30_000);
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
