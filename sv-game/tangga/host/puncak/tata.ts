import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { spriteDunia } from '../../aset/pemuat';
import { proyeksiX, proyeksiY } from '../../jalur';
import { konteksTangga } from '../../keadaan';
import { TITIK_TABUH_PUKUL } from '../rig/ukuran';

/** Where the things of the summit stand in the world's drawing. */
export interface TataPuncak {
  /** The summit's step. */
  hx: number;
  hy: number;
  /** The side of that step on which the island lies: -1 left, 1 right. */
  s: number;
  pulauX: number;
  pulauY: number;
  /** The stand's base, the point from which the gong hangs, and the spot that is struck. */
  standX: number;
  standY: number;
  gongX: number;
  gongY: number;
  bossX: number;
  bossY: number;
  /** Where the host's feet stand so that the mallet's head meets the boss. */
  pukulX: number;
  pukulY: number;
}

export const SPRITE_PULAU = 'dunia.puncak.pulau-puncak';
export const SKALA_GONG = 0.66;
/** In pixels of the two frames: from the stand's base to its hook, and from the gong's hook to its boss. */
const KE_KAIT = 125.6 - 273.8;
const KE_BOSS = { x: 53.2 - 61.3, y: 71.6 - 3.5 };
const TATA_MAKS = 8;

const susun = hafalkan((puncak: number, _bentuk: string): TataPuncak => {
  const { J } = konteksTangga;
  const { x, y, z } = J.titikJalur(puncak);
  const [hx, hy] = [proyeksiX(x, z), proyeksiY(y, z)];
  const s = J.posPuncak().x < hx ? -1 : 1;
  const [pulauX, pulauY] = [hx + 150 * s, hy + 10];
  const [standX, standY] = [pulauX + 38 * s, pulauY - 4];
  const [gongX, gongY] = [standX, standY + KE_KAIT * SKALA_GONG];
  const [bossX, bossY] = [gongX + KE_BOSS.x * SKALA_GONG, gongY + KE_BOSS.y * SKALA_GONG];
  const [pukulX, pukulY] = [bossX - TITIK_TABUH_PUKUL.x * s, bossY - TITIK_TABUH_PUKUL.y];
  return { hx, hy, s, pulauX, pulauY, standX, standY, gongX, gongY, bossX, bossY, pukulX, pukulY };
}, TATA_MAKS);

export const tataPuncak = (): Readonly<TataPuncak> => susun(konteksTangga.J.puncak, konteksTangga.J.bentuk);

export const adaPulauPuncak = (): boolean => spriteDunia(SPRITE_PULAU) !== null;
