import { areaData } from '../../core/data/area-data';
import type { LinkedColumn } from '../../core/data/map-files';

/** The codes of the province, the city and the district that an area code names, as deep as it goes. */
export function regionParts(code: string): string[] {
  if (!/^\d{6}$/.test(code)) return [];
  const parts = [`${code.slice(0, 2)}0000`, `${code.slice(0, 4)}00`, code];
  return parts.filter((part, i) => part !== parts[i - 1]);
}
/** As the list of regions names them; an area that it lacks by the name of its city. */
export function regionName(code: string, columns: LinkedColumn[] = []): string {
  const names = regionParts(code).map((part, i) => columns[i]?.options.find(({ value }) => value === part)?.text);
  const known = names.filter((name, i) => name && name !== names[i - 1]);
  return known.join(' ') || areaData.nameForCode(areaData.cityOf(code));
}
