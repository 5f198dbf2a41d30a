// What a cinematic shows, when, and where.
import { AKSI_PENTOLDAKI } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import {
  type BabakSinemaPentoldaki,
  babakSinemaPentoldaki,
  type KeadaanPentoldaki,
  type SinemaPentoldaki,
} from '../inti';
import type { KameraPentoldaki } from '../kamera';
import type { LerengPentoldaki } from '../lereng';
import { adaSpritePentoldaki } from '../seni';
import { PENEMPATAN_PENTOLDAKI } from '../tokoh';

export const RAKSASA = {
  maju: { kind: 'baksoRaksasa', sprite: 'bakso-raksasa.bakso-raksasa' },
  mundur: { kind: 'rajaRaksasa', sprite: 'raja-raksasa.raja-raksasa-dorong' },
} as const;

const babak: BabakSinemaPentoldaki = { babak: 'pembuka', u: 0, keluar: 0 };

/** The present stage, in a record that the next call refills. */
export const babakKini = ({ now }: KeadaanPentoldaki, { t0, lama, duel }: SinemaPentoldaki) =>
  babakSinemaPentoldaki(now - t0, lama, duel, babak);

/** The cinematic brings this team's giant: by its own gift, or as the answer in a duel. */
export const membawaRaksasa = ({ tim: pemilik, kind, duel, lawan }: SinemaPentoldaki, tim: Tim): boolean =>
  (pemilik === tim && AKSI_PENTOLDAKI[kind].tingkat === 5) || (duel && lawan?.kind === RAKSASA[tim].kind);

/** That giant is on the screen now. None comes in the opening, not even of a duel, so that each enters once. */
export function raksasaTampil(S: KeadaanPentoldaki, tim: Tim): boolean {
  if (!S.sinema || !membawaRaksasa(S.sinema, tim)) return false;
  return babakKini(S, S.sinema).babak !== 'pembuka' && adaSpritePentoldaki(RAKSASA[tim].sprite);
}

/** How far a giant's entrance has come, 0 to 1. */
export const majuMasuk = ({ babak: tahap, u }: BabakSinemaPentoldaki) => (tahap === 'varian' ? 1 : u);

export const tempatBakso = ({ pos }: KeadaanPentoldaki) => pos - PENEMPATAN_PENTOLDAKI.hostJarak - 1.6;
export const tempatRaja = ({ pos }: KeadaanPentoldaki) => pos + PENEMPATAN_PENTOLDAKI.rajaDorong;

/** The screen y that a giant should stay under. */
export const batasAtas = ({ tegak, tata, atas, H }: KameraPentoldaki) => (tegak ? tata.pitaAtas : (atas + 0.1) * H);

/** Metres from the road at `x` up to that limit. */
export const ruangTegak = (kamera: KameraPentoldaki, dunia: LerengPentoldaki, x: number) =>
  (kamera.keY(dunia.tinggiTanah(x)) - batasAtas(kamera)) / Math.max(1, kamera.skala());
