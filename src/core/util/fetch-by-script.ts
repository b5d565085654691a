import { withQuery } from './http';
import { patiently } from './promises';

/**
 * For outside services that answer browsers only with a script, which calls `callback` with the data. It runs in a frame
 * without an origin: whoever answers there gets at nothing of the app.
 */
export async function fetchByScript(url: string, params: Record<string, string | number>, callback: string) {
  const frame = document.createElement('iframe');
  const script = document.createElement('script');
  script.src = withQuery(url, { ...params, callback });
  script.setAttribute('onerror', `${callback}()`);
  frame.hidden = true;
  frame.setAttribute('sandbox', 'allow-scripts');
  frame.srcdoc = `<script>function ${callback}(data) { parent.postMessage({ data }, '*') }</script>${script.outerHTML}`;
  const done = new AbortController();
  const answer = new Promise<unknown>((resolve, reject) => {
    const hear = ({ source, data: said }: MessageEvent<{ data?: unknown } | null>) => {
      if (source !== frame.contentWindow) return;
      if (said?.data) resolve(said.data);
      else reject(new Error(`${url} is out of reach`));
    };
    addEventListener('message', hear, { signal: done.signal });
  });
  document.body.append(frame);
  try {
    return await patiently(answer, 10_000);
  } finally {
    done.abort();
    frame.remove();
  }
}
