/*
 * Strips one leading @ from names and builds the coloured level badge as escaped HTML.
 */
import { amankanHtml, gelarLevel } from '../../../shared/hud';

export * from '../../bersama/hud/dasar';

export const tanpaAt = (nama: string): string => nama.replace(/^@/, '');

export const htmlLevel = (lv: number): string =>
  `<i class="kit-lv" style="background:${gelarLevel(lv).warna}">${amankanHtml(lv)}</i>`;
