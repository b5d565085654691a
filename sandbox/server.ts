import { readFile } from 'node:fs/promises';
import { IncomingMessage, ServerResponse, createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { gzipSync } from 'node:zlib';
import { wechatReturn } from './accounts/wechat';
import { LostConnection } from './refusal';
import { picture } from './pictures/serve';
import { RpcEndpoint } from './rpc';
import { World } from './world';

/** Pages and texts of the static content server, by their address. */
const content = 'sandbox/content';
/** No browser can hand anything to other apps, so a script does as if. */
const standIns = '<script defer src="/share-stand-in.js"></script>';
const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.webm': 'video/webm',
  '.woff2': 'font/woff2',
};

interface Options {
  www: string;
  port?: number;
  ahead?: boolean;
}
export interface Sandbox {
  world: World;
  url: string;
  close(): Promise<void>;
}

/**
 * Serves the built app and a platform server with a world of its own, on loopback only. `ahead`: the app is told of its
 * other files, which it then fetches before anybody opens their pages.
 */
export async function startSandbox({ www, port = 0, ahead = true }: Options): Promise<Sandbox> {
  const world = new World();
  const rpc = new RpcEndpoint(world);

  const handle = async (request: IncomingMessage, response: ServerResponse) => {
    const { pathname, searchParams } = new URL(request.url ?? '/', 'http://sandbox');
    if (pathname === '/rpc/v0') return sendJson(request, response, await rpc.answer(JSON.parse(await body(request))));
    if (pathname === '/connect/oauth2/authorize')
      return void response.writeHead(302, { Location: wechatReturn(searchParams) }).end();
    if (pathname.startsWith('/imgs/'))
      return sendPicture(request, response, pathname, world.platform.uploads.at(pathname));
    if (pathname === '/scripts.json' && !ahead) return sendJson(request, response, []);
    if (pathname === '/chcp') return sendJson(request, response, world.platform.release);
    // each release of the app has a folder of its own, and share links one more; here they all hold the same build
    return sendFile(request, response, [www, content], pathname.replace(/^\/(appcode\/\d+|app(?=\/))/, ''));
  };
  const server = createServer((request, response) => {
    handle(request, response).catch((error: unknown) => {
      if (error instanceof LostConnection) return void response.destroy();
      console.error(request.url, error);
      response.writeHead(500).end(String(error));
    });
  });
  server.keepAliveTimeout = 0; // none ends just as it is used again: browsers would repeat the call, a walk's driver wouldn't
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, '127.0.0.1', resolve));
  world.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
  return {
    world,
    url: world.url,
    close: () => {
      server.closeAllConnections();
      return new Promise(resolve => server.close(() => resolve()));
    },
  };
}

async function body(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks).toString();
}

function send(request: IncomingMessage, response: ServerResponse, data: Buffer, headers: Record<string, string>) {
  const text = /text|json|svg/.test(headers['Content-Type'] ?? '');
  const zip = text && data.length > 1000 && /gzip/.test(String(request.headers['accept-encoding']));
  const sent = zip ? gzipSync(data) : data;
  // pages of an installed app have another origin, and draw pictures of this one
  response.writeHead(200, {
    'Access-Control-Allow-Origin': '*',
    ...headers,
    ...(zip && { 'Content-Encoding': 'gzip' }),
    'Content-Length': sent.length,
  });
  response.end(sent);
}

function sendJson(request: IncomingMessage, response: ServerResponse, answer: unknown) {
  send(request, response, Buffer.from(JSON.stringify(answer)), { 'Content-Type': types['.json'] });
}

async function sendPicture(request: IncomingMessage, response: ServerResponse, pathname: string, upload?: Buffer) {
  if (upload) return send(request, response, upload, { 'Content-Type': types[extname(pathname)] ?? 'image/jpeg' });
  const data = await picture(pathname);
  if (!data) return void response.writeHead(404).end(`No picture has the name ${pathname}`);
  send(request, response, data, { 'Content-Type': 'image/webp', 'Cache-Control': 'max-age=3600' });
}

async function sendFile(request: IncomingMessage, response: ServerResponse, folders: string[], pathname: string) {
  const path = normalize(decodeURIComponent(pathname)).replace(/\/$/, '/index.html');
  const notFound = () => void response.writeHead(404).end('Not found');
  if (path.includes('..')) return notFound();
  for (const folder of folders) {
    let data = await readFile(join(folder, path)).catch(() => undefined);
    if (!data) continue;
    if (path === '/index.html') data = Buffer.from(String(data).replace('</head>', `${standIns}</head>`));
    const hashed = /-[\w-]{8}\.(js|css)$/.test(path);
    return send(request, response, data, {
      'Content-Type': types[extname(path)] ?? 'application/octet-stream',
      'Cache-Control': hashed ? 'max-age=31536000, immutable' : 'no-cache',
    });
  }
  notFound();
}
