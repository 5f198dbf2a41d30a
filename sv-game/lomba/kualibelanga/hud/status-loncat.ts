/*
 * Draws two plates for the streamer while a race is on: the upper one tells his hop state and
 * speed, the lower one a hint if there is one. The drawing function asks the two line functions
 * for their texts and only reads the race state. Wording and colour both follow `host.keadaan` and
 * the length of the chain.
 */
import { keLayarLomba } from '../../mesin/efek';
import { ingat, MERAH_HUD, selebar } from '../../mesin/hud/teks';
import { sedangLomba, sedangSprint } from '../../mesin/inti/keadaan';
import { gambarPelatLomba, tulisTeksLomba } from '../../mesin/kanvas';
import type { KeadaanKualibelanga } from '../keadaan';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import { KOTAK_STATUS_HOST_LOMBA as KOTAK, PERINGATAN_TAHAN_LOMBA, TAHAN_MAKS_LOMBA } from '../tetapan';

/** From this length a chain shows in gold, and beside the record. */
const RANTAI_EMAS = 10;
const AYO = 'AYO LONCAT!';
const TITIK = { x: 0, y: 0 };

const teksLoncat = ingat((rantai: number) =>
  ingat((persen: number) => `${rantai > 0 ? `MULUS ×${rantai} · ` : ''}LAJU +${persen} %`),
);
const teksSantai = ingat((persen: number) => `SANTAI · LAJU +${persen} %`);
const teksNgos = ingat((persen: number) => `NGOS-NGOSAN ${persen} %`);
const teksRekor = ingat((rantai: number) => `REKOR ×${rantai}`);

/** What the host does, with his speed in per cent of the race's pace. */
export function barisLaju({ host, laju }: KeadaanKualibelanga): string {
  // The pace falls back to 5 when it is 0 or unset, and the floor of 0.1 keeps the divisor above
  // zero. Against a pace of 5, a hop at 0.3 gives 6 and a drift of -0.75 gives -15.
  const persen = Math.round((100 * host.laju) / Math.max(0.1, laju || 5));
  if (host.keadaan === 'LONCAT') return teksLoncat(host.rantai)(persen);
  if (host.keadaan === 'SANTAI') return teksSantai(persen);
  return host.keadaan === 'DIAM' ? teksNgos(persen) : 'LONCAT!';
}

/** The most urgent hint, or nothing. */
export function barisPetunjuk(keadaan: KeadaanKualibelanga): string {
  const { host, A, now, vis, rekor } = keadaan;
  const hampirHabis = A.santai && host.tahan && now - host.tahanT >= TAHAN_MAKS_LOMBA - PERINGATAN_TAHAN_LOMBA;
  // Comes first because a spent hold keeps him standing until the control is released or pressed
  // anew.
  if (host.tahanHabis || hampirHabis) return 'LEPAS & TEKAN LAGI';
  if (vis.ayo) return AYO;
  if (sedangSprint(keadaan)) return 'SPRINT ×2';
  // Both the record and the running chain must reach 10: with a record of 21, a chain of 10 shows
  // it and one of 9 shows nothing.
  return Math.min(rekor.semua, host.rantai) >= RANTAI_EMAS ? teksRekor(rekor.semua) : '';
}

function warnaLaju({ host }: KeadaanKualibelanga): string {
  if (host.keadaan === 'DIAM') return MERAH_HUD;
  return host.rantai >= RANTAI_EMAS ? PALET.emas : PALET.putih;
}

/** The strip beside the track that tells the streamer how he hops. */
export function gambarStatusLoncatKualibelanga(pentas: PentasKualibelanga) {
  const { keadaan } = pentas;
  if (!sedangLomba(keadaan)) return;
  const { ctx } = pentas.konteks;
  const x = (KOTAK.x0 + KOTAK.x1) / 2;
  // Only y is converted; x goes to the canvas as it stands.
  const { y } = keLayarLomba(pentas, x, KOTAK.y0, TITIK);
  gambarPelatLomba(ctx, KOTAK.x0, y, KOTAK.x1 - KOTAK.x0, 34, 10, PALET.pelat, 3);
  tulisTeksLomba(ctx, barisLaju(keadaan), x, y + 18, 24, warnaLaju(keadaan), selebar(214));
  const petunjuk = barisPetunjuk(keadaan);
  if (!petunjuk) return;
  gambarPelatLomba(ctx, x - 95, y + 38, 190, 28, 10, PALET.pelatTipis, 3);
  tulisTeksLomba(ctx, petunjuk, x, y + 53, 20, petunjuk === AYO ? MERAH_HUD : PALET.emasTerang, selebar(174));
}
