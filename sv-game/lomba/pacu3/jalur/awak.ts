/*
 * Turns the race's events and state into the motion of both boats, the host's crew and the dancer.
 * Event handlers mostly stamp a time or start a reaction; the per-step functions then work out
 * poses, stroke phases and hull offsets from those stamps and from the drum model. The results
 * stay in `vis`, `saingan` and `penari` for the drawing code to read. Stroke phases run from 0 to
 * 1, and most offsets ease towards a target.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { dekati } from '../../../shared/kurva';
import { faktorPartikelLomba } from '../../mesin/efek';
import { sedangLomba } from '../../mesin/inti/keadaan';
import { jadwalVisualLomba } from '../../mesin/pentas';
import { cipratAirPacu3 } from '../dunia/semburan';
import { type KeadaanKayuh, periodeKetukan } from '../inti/kayuh';
import type { KeadaanPacu3, PoseAwak } from '../keadaan';
import type { PentasPacu3 } from '../pentas';
import { X_JALUR_TUAN_PACU3 } from '../tetapan';
import { reaksiPenariPacu3 } from './kait';
import { pilihPosePenariPacu3 } from './penari';
import { poseJalurTuanPacu3, sasaranSainganPacu3 } from './pose';
import { JUMLAH_KURSI_PACU3, titikKursi } from './titik';

// How boats and crews move, and how they answer the race.

/** Strokes a second. */
const IRAMA = { adu: 200 / 60, kacau: 2.2, capek: 0.4, santai: 0.8, mundur: 1.1, saingan: 1 / 0.66 };
/** The phase at which the paddles are held up. */
const DAYUNG_TERANGKAT = 0.82;
/** Seconds: a cheer, a shiver, the hull's spring, the dancer's leap, and a tired crew's wait for the call. */
const LAMA = { sorak: 0.7, gigil: 0.5, lenting: 0.9, loncat: 0.35, ayo: 3 };
/** The crew cheers, and the dancer spins, at every multiple of these in a chain. */
const RANTAI = { sorak: 10, putar: 20 };
/**
 * States left out here fall back to the 'kayuh' pose and, for the phase, to the 'santai' rhythm.
 */
const POSE_KEADAAN: Partial<Record<KeadaanKayuh, 'kacau' | 'capek'>> = { KACAU: 'kacau', CAPEK: 'capek' };

function saatSerentak(pentas: PentasPacu3, rantai: number) {
  const { vis, penari, now } = pentas.keadaan;
  vis.serentakT = now;
  vis.lonjak = 1;
  if (rantai > 0 && rantai % RANTAI.sorak === 0) vis.sorakT = now;
  if (rantai > 0 && rantai % RANTAI.putar === 0) penari.putar = { t0: now };
  const { x, y } = poseJalurTuanPacu3(pentas);
  const tetes = Math.max(1, Math.round(2 * faktorPartikelLomba(pentas)));
  // The chain's parity picks even or odd seats, so successive good taps splash at alternate places
  // along the boat.
  for (let kursi = rantai % 2; kursi < JUMLAH_KURSI_PACU3; kursi += 2) {
    cipratAirPacu3(pentas, x + titikKursi(kursi)[0] + 26, y + 4, tetes, 0.8, 0.3);
  }
}

export function dengarReaksiAwakPacu3(pentas: PentasPacu3) {
  const { keadaan } = pentas;
  const { on } = pentas.konteks.inti;
  on('serentak', ({ rantai }) => saatSerentak(pentas, rantai));
  on('kacau', () => {
    keadaan.vis.kacauT = keadaan.now;
  });
  on('sesiBaru', () => keadaan.follower.clear());
  on('siap', () => {
    keadaan.saingan.x = X_JALUR_TUAN_PACU3;
    keadaan.penari.reaksi = null;
    keadaan.penari.putar = null;
  });
  on('aduLepas', () => {
    keadaan.vis.lentingT = keadaan.now;
    reaksiPenariPacu3(pentas, 'loncat', LAMA.loncat);
    // Scheduled for the leap's own length, so that the second reaction takes over as the leap
    // ends.
    jadwalVisualLomba(pentas, LAMA.loncat, () => reaksiPenariPacu3(pentas, 'tada', 0.9));
  });
}

const majukan = (fase: number, irama: number, dt: number) => (fase + irama * dt) % 1;
const angkatDayung = (fase: number, dt: number) => dekati(fase, DAYUNG_TERANGKAT, 3, dt);

/**
 * A clash outranks the rest, then comes the pause outside a race. In the 'KAYUH' state the phase
 * is read from the drum instead of being added up, so it can't drift; the factor 0.999 keeps it
 * below 1, where a stroke would wrap to its start.
 */
function faseKayuh(keadaan: KeadaanPacu3, dt: number): number {
  const { vis, host, adu, now } = keadaan;
  if (adu.on) return majukan(vis.kayuh, IRAMA.adu, dt);
  if (!sedangLomba(keadaan)) return angkatDayung(vis.kayuh, dt);
  // Each beat of the drum starts a stroke.
  if (host.keadaan === 'KAYUH') return 0.999 * jepitSatu((now - host.ketukLalu) / periodeKetukan(host));
  return majukan(vis.kayuh, IRAMA[POSE_KEADAAN[host.keadaan] ?? 'santai'], dt);
}

function perbaruiKayuh(keadaan: KeadaanPacu3, dt: number) {
  const { vis, host, adu, reaksi, now } = keadaan;
  const berlomba = sedangLomba(keadaan);
  const bebas = berlomba && !adu.on;
  const biasa: PoseAwak = (bebas && POSE_KEADAAN[host.keadaan]) || 'kayuh';
  vis.kayuh = faseKayuh(keadaan, dt);
  vis.pose = now - vis.sorakT < LAMA.sorak || reaksi?.jenis === 'menang' ? 'sorak' : biasa;
  // An action's pose comes last and so outranks even a cheer, but not during a clash or outside a
  // race.
  if (bebas && vis.poseAksi && now < vis.poseAksi.sampai) {
    vis.pose = vis.poseAksi.pose;
    // Runs the phase backwards from the clock, replacing what `faseKayuh` has just set.
    if (vis.poseAksi.mundur) vis.kayuh = 1 - ((IRAMA.mundur * now) % 1);
  }
  vis.ayo = berlomba && host.keadaan === 'CAPEK' && now - host.capekSejak >= LAMA.ayo;
}

/** A clash arches the hull; let go, it swings out. */
function sasaranLentur({ vis, adu, now }: KeadaanPacu3): number {
  const lepas = now - vis.lentingT;
  // Starts at -0.8 and dies away; after 0.9 s the swing is below 0.01, so ending it there doesn't
  // show.
  if (lepas < LAMA.lenting) return -0.8 * Math.exp(-5 * lepas) * Math.cos(22 * lepas);
  // Level 1 gives 0.56 and level 3 gives 0.78; a level below 1 counts as 1.
  return adu.on ? 0.45 + 0.11 * Math.max(1, adu.lv) : 0;
}

function perbaruiLambung(keadaan: KeadaanPacu3, dt: number) {
  const { vis, now } = keadaan;
  // The surge falls from 1 to 0 in about 0.31 s, which is over before the next beat even in the
  // sprint.
  vis.lonjak = Math.max(0, vis.lonjak - 3.2 * dt);
  // The shiver's reach shrinks evenly: 3 at the bad tap, 1.5 after a quarter of a second, 0 after
  // half.
  const gigil = 3 * Math.sin(40 * now) * jepitSatu(1 - (now - vis.kacauT) / LAMA.gigil);
  vis.dx = dekati(vis.dx, vis.dxSasaran + 6 * vis.lonjak + gigil, 12, dt);
  vis.ganda = dekati(vis.ganda, vis.gandaSasaran, 8, dt);
  vis.angguk = dekati(vis.angguk, vis.anggukSasaran, 6, dt);
  vis.angkat = dekati(vis.angkat, vis.angkatSasaran, 8, dt);
  const lentur = sasaranLentur(keadaan);
  // A bend above 0 is eased in, while 0 and below are taken at once. Easing those too would
  // swallow the sharp snap from the arch to -0.8 on release.
  vis.lentur = lentur > 0 ? dekati(vis.lentur, lentur, 6, dt) : lentur;
}

function perbaruiSaingan(keadaan: KeadaanPacu3, dt: number) {
  const { saingan } = keadaan;
  const sasaran = sasaranSainganPacu3(keadaan.gap);
  // A position that isn't finite is replaced by the target, because easing from NaN would stay
  // NaN.
  saingan.x = Number.isFinite(saingan.x) ? dekati(saingan.x, sasaran, 5, dt) : sasaran;
  saingan.kayuh = sedangLomba(keadaan) ? majukan(saingan.kayuh, IRAMA.saingan, dt) : angkatDayung(saingan.kayuh, dt);
}

/** One step, after the core's and the actions'. */
export function perbaruiAwakPacu3({ keadaan }: PentasPacu3, dt: number) {
  perbaruiKayuh(keadaan, dt);
  perbaruiLambung(keadaan, dt);
  perbaruiSaingan(keadaan, dt);
  pilihPosePenariPacu3(keadaan);
}
