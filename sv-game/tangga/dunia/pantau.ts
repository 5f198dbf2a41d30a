import { spriteDunia } from '../aset/pemuat';
import type { NomorTembok, TembokTangga } from '../inti/tipe';
import { hpTembokTangga, konteksTangga, keadaanTangga as S } from '../keadaan';
import { partikel, tanpaJatahPartikel } from '../partikel/kolam';
import { acakAntara } from '../seni/acak';
import { SEPUTARAN } from '../seni/kanvas';

// What the world notices in the state from one fixed step to the next.

export const TAHAP_JEBOL = 5;
/** The shares of its HP at which a wall gets one more crack. */
const AMBANG_RETAK = [0.8, 0.6, 0.4, 0.2];

const puing = (...nama: string[]) => nama.map((satu) => `dunia.tembok.puing-${satu}`);
const PUING_TEMBOK = {
  1: puing('pasir-a', 'pasir-b', 'pasir-c', 'pasir-d', 'papan'),
  2: puing('ungu-a', 'ungu-b', 'kristal', 'ungu-a'),
};

export function catatRondeBaru() {
  if (S.rondeLalu !== null && S.rondeLalu !== S.ronde) S.kentonganT = S.now;
  S.rondeLalu = S.ronde;
}

/** Seconds since the drum was struck. */
export const sejakRondeBaru = (): number => S.now - S.kentonganT;

/** The share of its HP that a wall shows. */
export const sisaTembok = ({ hpVis }: TembokTangga): number => hpVis / hpTembokTangga();

/** 0 to 4 cracks, or `TAHAP_JEBOL`. */
export function tahapRusakTembok(tembok: TembokTangga): number {
  if (tembok.jebol) return TAHAP_JEBOL;
  let tahap = 0;
  while (tahap < AMBANG_RETAK.length && sisaTembok(tembok) <= AMBANG_RETAK[tahap]) tahap++;
  return tahap;
}

function lemparPuing(id: string, x: number, y: number, kuat: number) {
  const sp = spriteDunia(id);
  if (!sp) return;
  const arah = -Math.PI / 2 + acakAntara(-1.2, 1.2);
  const laju = acakAntara(260, 640) * kuat;
  // biome-ignore format: a line for each group
  partikel({
    j: 'sprite', sp, sk: (sp.logis ?? 1) * acakAntara(0.32, 0.5), u: 1, umur: acakAntara(0.9, 1.5),
    x: x + acakAntara(-50, 50), y: y + acakAntara(-40, 30), vx: laju * Math.cos(arah), vy: laju * Math.sin(arah),
    ay: 1500, drag: 0.985, rot: acakAntara(0, SEPUTARAN), vr: acakAntara(-9, 9),
  });
}

function semburPuingTembok(nomor: NomorTembok, x: number, y: number, jumlah: number, kuat: number) {
  const daftar = PUING_TEMBOK[nomor];
  tanpaJatahPartikel(() => {
    for (let i = 0; i < jumlah; i++) lemparPuing(daftar[i % daftar.length], x, y, kuat);
  });
}

function pantauTembok(nomor: NomorTembok) {
  const tahap = tahapRusakTembok(S.tembok[nomor]);
  if (tahap > (S.rusakTembok[nomor] ?? tahap)) {
    const { x, y } = konteksTangga.J.posTembok(nomor);
    if (tahap === TAHAP_JEBOL) semburPuingTembok(nomor, x, y - 50, 12, 1);
    else semburPuingTembok(nomor, x + acakAntara(-40, 40), y - acakAntara(70, 110), 3, 0.5);
  }
  S.rusakTembok[nomor] = tahap;
}

/** Bursts debris from a wall whose damage has reached a new stage. */
export function pantauRusakTembok() {
  pantauTembok(1);
  pantauTembok(2);
}
