import { parseGeoJSON } from 'echarts/core';
import type { Outline } from '../../core/data/map-files';

/**
 * The whole land lies below the provinces, so that only the land has a darker lower edge and no border within it. The map
 * library reads the provinces first: they may be of one piece or of several, and packed as in its own files.
 */
export function withLand(outline: Outline): Outline {
  const pieces = parseGeoJSON(outline as never, 'name').flatMap(({ geometries }) => geometries);
  const coordinates = pieces.flatMap(piece =>
    piece.type === 'polygon' ? [[piece.exterior, ...(piece.interiors ?? [])]] : [],
  );
  const land = { type: 'Feature', properties: { name: 'land' }, geometry: { type: 'MultiPolygon', coordinates } };
  return { ...outline, features: [land, ...outline.features] };
}
