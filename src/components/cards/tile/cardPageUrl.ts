import { queryString } from '@/network/queryString';
import { WEB_STAGING_URL, WEB_URL } from '@/platform/config';
import { platformName } from '@/platform/device';
import type { ShownCard } from '../types';

export function cardPageUrl({ uuid = '', level, cardTemplate }: ShownCard): string {
  const { gltf, visualLogicJs } = cardTemplate?.models ?? {};
  if (gltf && visualLogicJs) {
    // The page expects both URLs unencoded.
    return `${WEB_STAGING_URL}/3d-preview.html?modelUrl=${gltf}&logicUrl=${visualLogicJs}`;
  }
  const query = queryString({ level: level ?? undefined, platform: platformName, size: 'large', uuid });
  return `${WEB_URL}/svg-preview.html?${query}`;
}
