/*
 * Shows a duel: a burst and a word at its start, sparks, shaking and sound tension while it runs,
 * and a larger burst for its winner or a draw. efekAdu does the running part and has pantauUnggul
 * compare the two rates, whose last known leader is kept in S.hup between ticks. The start and the
 * sparks are placed in the world, the ending on the screen.
 */
import type { Sisi } from '../../shared/tangga/sisi';
import { bunyiTangga, guncang, kilatLayarTangga } from '../efek-layar';
import { warnaSisi } from '../gaya';
import { titikBadanHost, titikBadanLayar } from '../kamera/layar';
import { faktorKualitas, konteksTangga, keadaanTangga as S } from '../keadaan';
import { partikel, tanpaJatahPartikel } from '../partikel/kolam';
import { kataMelayang, partikelCincin, semburPartikel } from '../partikel/sembur';
import { acakAntara, acakVisual } from '../seni/acak';
import { adaDuelKartu } from '../splash/duel';
import { LEBAR, TINGGI } from '../tetapan';
import { PUTIH, salahSatu, sekitar, sembur } from './butir';
import { kataSamping, yKataTengah } from './kata';

/** Seconds between two words for a change of the lead. */
const JEDA_HUP = 1.1;

const RUPA_UNGGUL = {
  naik: { cincin: '#FFE27A', kata: 'NAIK MENANG ADU!', warna: '#5FDBFA', kilat: '#BFF3FF' },
  turun: { cincin: '#FF6B5F', kata: 'TURUN MENANG ADU!', warna: '#FF7B70', kilat: '#FFD0CC' },
};

export function efekAduMulai() {
  bunyiTangga('adu');
  guncang(0.35);
  // Two cards in a duel say it themselves, and beside a big one the classic bar does, where the word would stand.
  const diBar = S.versi !== 'melayang' && konteksTangga.ov.tarik && S.besarA > 0.5;
  if (!adaDuelKartu() && !diBar) kataMelayang(S.hxLayar, yKataTengah(), 'ADU KUAT!', '#FFE27A', 50, -0.06);
  const w = ['#2CC8EE', '#FFC93C', '#FF6B5F', '#B266FF'];
  sembur(titikBadanHost(), 14, { j: 'percik', w, v0: 250, v1: 600, ay: 300, u0: 3, u1: 5 });
}

/**
 * Speaks up when the lead passes from one side to the other. Equal rates leave the old sign in
 * place, so going from 5:1 to 3:3 and back is no change. The first lead is only noted. A change
 * within JEDA_HUP of the last word is noted too, but its word is dropped, not put off.
 */
function pantauUnggul() {
  const { hup } = S;
  const tanda = Math.sign(S.lajuNow.naik - S.lajuNow.turun);
  if (!tanda || tanda === hup.tanda) return;
  if (hup.tanda && S.now - hup.t > JEDA_HUP) {
    hup.t = S.now;
    const [sisi, kata, warna] =
      tanda > 0 ? (['naik', 'HUP! ▲', '#5FDBFA'] as const) : (['turun', '▼ HUP!', '#FF8A80'] as const);
    // The sign mirrors the word: for `naik` it stands 165 left of the middle, for `turun` 165
    // right, with the tilt reversed.
    kataSamping(sisi, LEBAR / 2 - 165 * tanda, TINGGI * S.fokus + 26, kata, warna, 32, -0.1 * tanda);
    guncang(0.2);
    bunyiTangga('hop');
  }
  hup.tanda = tanda;
}

function percik(geserY: number, vy: number, w: string) {
  const { x, y } = titikBadanHost();
  // biome-ignore format: a line for each group
  partikel({
    j: 'percik', w, umur: acakAntara(0.25, 0.5), u: acakAntara(2, 4),
    x: x + sekitar(8), y: y + geserY, vx: sekitar(160), vy, ay: 700,
  });
}

/** Every tick, duel or not: it also tells the sound when the tension is over. */
export function efekAdu() {
  // A celebration or a pausing cutscene silences the duel although S.adu.on stays set. The tension
  // then goes to 0; otherwise it starts at 0.25, so that even an even, weak duel is heard.
  const berlaga = S.adu.on && S.rayakan <= 0 && !S.sinema?.jeda;
  konteksTangga.suara?.tegang(berlaga ? 0.25 + 0.75 * S.adu.kuat : 0);
  if (!berlaga) return;
  // Rates that add up to 70 give 0.16, and the cap of 0.32 is reached at 182. Since guncang takes
  // the larger value, calling it each tick holds the shake up without adding to it.
  guncang(Math.min(0.32, 0.06 + (S.laju.naik + S.laju.turun) / 700));
  pantauUnggul();
  // One roll decides for both sparks, so a lower quality thins out the pairs and never leaves a
  // spark without its partner.
  if (acakVisual() >= faktorKualitas()) return;
  percik(-6, acakAntara(-420, -160), salahSatu('#2CC8EE', '#FFE27A'));
  percik(6, acakAntara(140, 380), salahSatu('#FF6B5F', '#B266FF'));
}

function efekSeri(x: number, y: number) {
  S.seriN++;
  const w = ['#2CC8EE', '#FF6B5F', '#FFE27A', PUTIH];
  partikelCincin(x, y, true, PUTIH, 20, 260, 0.5, 16);
  semburPartikel(x, y, true, 24, { j: 'bintang', w, v0: 250, v1: 650, ay: 300, u0: 7, u1: 12 });
  kataMelayang(x, yKataTengah(), 'SERI!', '#FFE27A', 60);
  kilatLayarTangga(0.25, '#FFF2C0');
  guncang(0.5);
  bunyiTangga('lepas', 0.7);
}

function efekUnggul(x: number, y: number, sisi: Sisi) {
  S.lepasN++;
  const rupa = RUPA_UNGGUL[sisi];
  const w = warnaSisi(sisi);
  partikelCincin(x, y, true, rupa.cincin, 20, 300, 0.5, 22);
  partikelCincin(x, y, true, PUTIH, 10, 200, 0.35, 10);
  semburPartikel(x, y, true, 30, { j: 'bintang', w, v0: 300, v1: 800, ay: 300, u0: 7, u1: 12, umur0: 0.5, umur1: 1 });
  S.panah.push({ sisi, t: 0, dur: 1.3, x, y });
  // The word stands where the arrows do not go.
  kataMelayang(x, sisi === 'naik' ? TINGGI * S.fokus + 40 : yKataTengah(), rupa.kata, rupa.warna, 40);
  kilatLayarTangga(0.3, rupa.kilat);
  guncang(0.7);
  bunyiTangga('lepas');
}

export function efekAduLepas(unggul: Sisi | 'seri') {
  const { x, y } = titikBadanLayar();
  tanpaJatahPartikel(() => (unggul === 'seri' ? efekSeri(x, y) : efekUnggul(x, y, unggul)));
}
