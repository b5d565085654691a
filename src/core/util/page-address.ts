/** The query of the page's address as it stands, nothing decoded. A value ends at its first "=". */
export function compileUrlBySearch(): Record<string, string | undefined> {
  const parts = location.search.slice(1).split('&').filter(Boolean);
  return Object.fromEntries(parts.map(part => part.split('=') as [string, string?]));
}

export const webHelp = {
  /** Drops the route from the address, so that a reload starts the app at its root. */
  clearUrl() {
    const [root, route] = location.href.split('#');
    if (route !== undefined) history.replaceState(history.state, 'qxora', root);
  },
};

export const windowReload = {
  /** Starts the web app anew. */
  reLoad() {
    webHelp.clearUrl();
    location.reload();
  },
};
