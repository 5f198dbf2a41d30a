import { infoGambar } from '../../kanvas';

/** Canvas units a pixel of the props' art. */
export const SKALA_PROPERTI = 0.6667;

export const skalaSprite = (id: string, bawaan = SKALA_PROPERTI): number => infoGambar(id)?.k ?? bawaan;

export const skalaSpritePendorong = (id: string): number => skalaSprite(id, 0.5556);
