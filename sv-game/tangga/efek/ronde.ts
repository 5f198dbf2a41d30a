/*
 * Shows the host's own hops and landings, the breaking of walls, and how a round is cancelled,
 * won, lost, restarted or reset. Each effect answers one event and combines banners, particles,
 * shaking, flashes and sound. What outlives the call is kept in the shared state `S`, such as the
 * squash in `S.vis.sq` and the start time of the iris. A new round and a reset both finish with or
 * begin by `pindahLangsung`, since the host may then be far from where he was last drawn.
 */
import { bunyiTangga, guncang, kilatLayarTangga } from '../efek-layar';
import { gerakHost } from '../host/gerak';
import { letupTutup } from '../host/rig/langkah';
import { tambahBanner } from '../hud/banner';
import { TANPA_NAMA } from '../inti/keadaan-awal';
import type { HasilRondeTangga, NomorTembok } from '../inti/tipe';
import { kameraLangsung } from '../kamera/kamera';
import { titikBadanLayar } from '../kamera/layar';
import { konteksTangga, keadaanTangga as S } from '../keadaan';
import { type KeadaanVisual, visualAwal } from '../keadaan-visual';
import { hapusPartikel, tanpaJatahPartikel } from '../partikel/kolam';
import { kembangApi, type OpsiSembur, semburKonfeti } from '../partikel/sembur';
import { LEBAR, TINGGI } from '../tetapan';
import { cincin, PUTIH, sembur } from './butir';

// The effects of the host's own hops, of the walls, and of a round's end and beginning.

// biome-ignore format: a line for each burst
const SEMBURAN = {
  debu: { j: 'asap', v0: 45, v1: 115, sebar: 0.3, ay: -35, drag: 0.9, umur0: 0.26, umur1: 0.4, u0: 5, u1: 8, uAkhir: 15 },
  puing: { j: 'konfeti', v0: 300, v1: 900, ay: 1100, u0: 8, u1: 16, umur0: 1, umur1: 1.8 },
  asap: { j: 'asap', v0: 100, v1: 300, ay: -40, u0: 20, u1: 34, uAkhir: 60, umur0: 0.8, umur1: 1.4 },
} satisfies Record<string, OpsiSembur>;
/**
 * `lembah` is for steps below 0, `atas` for step 0 and up.
 */
const WARNA_DEBU = { atas: ['#F1DEC6', '#D9BFA0'], lembah: ['#C9B6E4', '#9C86C4'] };
const WARNA_PUING = { 1: ['#B9A184', '#8E7658', '#9A5B2E'], 2: ['#5C6274', '#3B3F4E', '#B9BED0'] };

export function efekLompat({ puncak }: { puncak: boolean }) {
  // The sign is opposite to that of the landing, and a hop to the top gets slightly more. That hop
  // also makes no sound here.
  S.vis.sq = puncak ? -0.25 : -0.2;
  letupTutup();
  if (!puncak) bunyiTangga('hop');
}

export function efekMendarat() {
  S.vis.sq = 0.24;
  // The squash is set before this check, so the landing still shows when low quality or a fast run
  // leaves out the dust.
  if (S.kualitas === 0 || S.ekspres >= 0.3) return;
  const w = S.pos < 0 ? WARNA_DEBU.lembah : WARNA_DEBU.atas;
  // The angles 0 and π send one puff to the right and one to the left. `w` and `sudut` follow the
  // spread so that they win over the preset.
  for (const sudut of [0, Math.PI]) sembur({ x: S.vis.bx, y: S.vis.by }, 2, { ...SEMBURAN.debu, w, sudut }, 3);
}

export function efekJebol(nomor: NomorTembok) {
  const tengah = konteksTangga.J.posTembok(nomor);
  // Lifts the centre of the burst by 110. This writes to the point `posTembok` returned, so it
  // relies on getting a new one at each call.
  tengah.y -= 110;
  sembur(tengah, 26, { ...SEMBURAN.puing, w: WARNA_PUING[nomor] });
  sembur(tengah, 14, { ...SEMBURAN.asap, w: ['#C9B8A0', '#8E7E70'] });
  tanpaJatahPartikel(() => cincin(tengah, PUTIH, 20, 300, 0.5, 20));
  guncang(1.2);
  kilatLayarTangga(0.45);
  bunyiTangga('ledak', 1.2);
  // Only wall 1 is announced here; the fall of wall 2 is told by the banner in `efekKalah`.
  if (nomor === 1)
    tambahBanner('TEMBOK 1 JEBOL!', `Tangga minus terbuka sampai −${S.A.bawah}`, '#FF9F1C', 2.2, 'besar');
}

export function efekHitungMulai() {
  bunyiTangga('tik');
  kembangApi(LEBAR / 2, 0.3 * TINGGI, true, 2);
}

export function efekBatal(oleh: string) {
  tambahBanner('BATAL!', `BATAL oleh ${oleh}`, '#E0403A', 1.6, 'stempel');
  bunyiTangga('stempel');
  guncang(0.5);
}

export function efekMenang() {
  const { x, y } = titikBadanLayar();
  tambahBanner('MENANG!', 'WIN +1', '#FFC93C', 3, 'besar');
  tanpaJatahPartikel(() => {
    semburKonfeti(LEBAR / 2, 0.3 * TINGGI, true, 60, 1.2);
    kembangApi(LEBAR / 2, 0.45 * TINGGI, true, 5);
    kembangApi(x, y - 100, true, 3);
  });
  kilatLayarTangga(0.6);
  guncang(0.6);
  bunyiTangga('menang');
}

export function efekKalah({ penentu }: HasilRondeTangga) {
  // `||` also replaces an empty name, which `??` would let through.
  tambahBanner('KALAH!', `TEMBOK 2 JEBOL oleh ${penentu || TANPA_NAMA} — WIN −1`, '#B266FF', 3, 'besar');
  kilatLayarTangga(0.5, '#7B2FD0');
  guncang(1);
  bunyiTangga('kalah');
}

/** Puts the host and the camera where the core has put him, without a way between. */
export function pindahLangsung() {
  gerakHost(0);
  kameraLangsung();
}

export function efekRondeBaru({ bawa }: { bawa: boolean }) {
  pindahLangsung();
  S.irisBuka = S.now;
  S.fokusMomenA = 0;
  bunyiTangga('whoosh');
  // `bawa` tells whether pushes from the last round go on, and only changes the text.
  const kabar = bawa ? 'Dorongan ronde lalu masih berjalan' : 'Mulai lagi dari tangga 1 — tembok dibangun ulang';
  tambahBanner('RONDE BARU', kabar, '#2CC8EE', 1.6, 'kecil');
}

// biome-ignore format: a list
const MEDAN_RESET: readonly (keyof KeadaanVisual)[] = [
  'proyektil', 'splash', 'angka', 'banner', 'panah', 'efek', 'acaraV', 'combo', 'identik', 'jatahSplash', 'kataT',
  'splashTunda', 'splashAntre', 'hup', 'fokusA', 'fokusTahan', 'pitaA', 'meterA', 'ekspres', 'eksLin', 'eksOn', 'warp',
  'lepasN', 'seriN', 'pusingSampai', 'fokusMomenA', 'lajuVis', 'irisBuka',
  'winLalu', 'popWin', 'porsiKoin', 'ukuranHitung', 'rondeLalu', 'kentonganT', 'rusakTembok',
];

export function efekReset() {
  // Only the fields named in `MEDAN_RESET` return to their initial values. A field added to the
  // visual state survives a reset until its name is added there.
  const awal = visualAwal();
  hapusPartikel();
  // Assigning through an object with a computed key avoids the type error that `S[medan] =
  // awal[medan]` gives for a union of keys.
  for (const medan of MEDAN_RESET) Object.assign(S, { [medan]: awal[medan] });
  // Comes last, so that the host and the camera are placed with the fields already restored.
  pindahLangsung();
}
