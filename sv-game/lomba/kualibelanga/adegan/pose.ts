/*
 * Works out each step how high the hero hops, what shape his sack takes, and which face and hands
 * he shows, then does the same for the rival. The event handlers mostly just note times in
 * `keadaan.vis`, and the step functions compare these with `now`. The hop has to be worked out
 * first, because the steam and the victory jump both build on its height. Faces and hands wished
 * for by the style step win over his own, and a race result wins over both.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { dekati } from '../../../shared/kurva';
import { teksMelayangLomba, tempelAktifLomba, uapLomba } from '../../mesin/efek';
import { sedangLomba } from '../../mesin/inti';
import { tiapLomba } from '../../mesin/pentas';
import type { GayaPelari, KeadaanKualibelanga } from '../keadaan';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import {
  DIAM_AYO_LOMBA,
  DURASI_LONCAT_LOMBA,
  PEGAS_LONCAT_LOMBA,
  Y_TANAH_PELARI_LOMBA as TANAH,
  TINGGI_LONCAT_LOMBA,
  X_PELARI_LOMBA,
} from '../tetapan';
import type { BentukKarung, EkspresiPelari, TanganPelari } from '../tokoh/seni';
import { gayaDibawaLomba } from './pelari';
import { pasangReaksiSaingan, perbaruiSaingan } from './pose-saingan';
import { debuLomba } from './semburan';

// The hero's hop, sack, face and hands, decided once a step.

const TANPA_BUSUR: readonly (GayaPelari | null)[] = ['luncur', 'terbang', 'gencet'];
const RANTAI_BANGGA = 10;
const LONCAT_MENANG = { tinggi: 90, lama: 0.7 };
/** Seconds for which he is sad after a loss, before he takes it well. */
const LAMA_SEDIH = 0.6;

export function pasangReaksiKualibelanga(pentas: PentasKualibelanga) {
  const { keadaan } = pentas;
  const { inti } = pentas.konteks;
  inti.on('mendarat', () => {
    const { vis } = keadaan;
    vis.mendaratT = keadaan.now;
    // The landing time is noted in any case, but dust rises only in a running race when his own
    // feet come down, not while he is carried or on the clogs.
    const menjejak = sedangLomba(keadaan) && !gayaDibawaLomba(vis.gaya) && vis.gaya !== 'luncur';
    if (menjejak) debuLomba(pentas, X_PELARI_LOMBA + vis.dx, TANAH, 3, -1, 0.6);
  });
  inti.on('loncat', ({ jenis }) => {
    if (jenis === 'pompa') keadaan.vis.pompaT = keadaan.now;
  });
  inti.on('bangkit', () => {
    keadaan.vis.bangkitT = keadaan.now;
    teksMelayangLomba(pentas, 400, 265, 'BANGKIT!', PALET.kualiTerang, 50);
  });
  inti.on('sorak', () => {
    keadaan.vis.sorakT = keadaan.now;
    teksMelayangLomba(pentas, 560, 355, 'AYO!', PALET.emas, 44);
  });
  pasangReaksiSaingan(pentas);
}

/** How far his hop has come, from 0 to 1; null when he makes no arc. */
function majuBusur({ host, vis, now }: KeadaanKualibelanga): number | null {
  // Null is not the same as 0: null keeps him on the ground with an upright sack, while 0 is the
  // moment of take-off.
  if (!host.hop || gayaDibawaLomba(vis.gaya) || TANPA_BUSUR.includes(vis.gaya)) return null;
  return jepitSatu((now - host.hop.mulai) / DURASI_LONCAT_LOMBA);
}

/**
 * The order ranks the causes: the style's shape first, then the squash of a landing, then the arc.
 * In an ordinary hop 0.2 gives 'tinggi', 0.5 'regang' and 0.7 'tegak'.
 */
function bentukKarung({ vis }: KeadaanKualibelanga, busur: number | null): BentukKarung {
  if (vis.gaya === 'gencet') return 'gencet';
  if (vis.gaya === 'terbang' || (vis.gaya === 'lempar' && vis.angkat > 24)) return 'terbang';
  if (vis.mampat > 0.3) return 'mampat';
  if (busur === null) return 'tegak';
  if (vis.hopJenis === 'pompa') return busur < 0.5 ? 'regang' : 'tegak';
  if (busur < 0.3) return 'tinggi';
  return busur < 0.65 ? 'regang' : 'tegak';
}

function perbaruiLoncat(keadaan: KeadaanKualibelanga) {
  const { vis, host, now } = keadaan;
  const busur = majuBusur(keadaan);
  const sejakMendarat = now - vis.mendaratT;
  // Falls back to 'biasa' between hops, so the height table below has a key to look up. This and
  // `mampat` must be set before `bentukKarung` reads them.
  vis.hopJenis = host.hop?.jenis ?? 'biasa';
  const puncak = TINGGI_LONCAT_LOMBA[vis.hopJenis] * (tempelAktifLomba(keadaan, 'maju1') ? PEGAS_LONCAT_LOMBA : 1);
  // A parabola that is 0 at both ends and reaches `puncak` at 0.5; at 0.25 he is at three quarters
  // of it.
  vis.y = busur === null ? 0 : 4 * busur * (1 - busur) * puncak;
  // Starts at 1 on landing and is about 0.25 after 0.1 s. It passes below the 0.3 that
  // `bentukKarung` asks for after some 0.086 s. A landing time later than `now` gives no squash.
  vis.mampat = sejakMendarat >= 0 && sejakMendarat < 0.25 ? Math.exp(-14 * sejakMendarat) : 0;
  vis.karung = bentukKarung(keadaan, busur);
  vis.tutupNaik = busur === null ? 0 : 7 * Math.sin(Math.PI * busur);
}

const sedangDiam = (keadaan: KeadaanKualibelanga) => sedangLomba(keadaan) && keadaan.host.keadaan === 'DIAM';

function perbaruiDiam(pentas: PentasKualibelanga, dt: number) {
  const { vis, host, now } = pentas.keadaan;
  const diam = sedangDiam(pentas.keadaan);
  // Eases both ways, so the sweat fades out when he moves again instead of vanishing.
  vis.keringat = dekati(vis.keringat, diam ? 1 : 0, 4, dt);
  vis.ayo = diam && now - host.diamSejak >= DIAM_AYO_LOMBA;
  if (diam && tiapLomba(now, dt, 0.6)) uapLomba(pentas, X_PELARI_LOMBA + vis.dx + 2, TANAH - vis.y - 222, 1);
}

/**
 * Dizziness hides exhaustion, and exhaustion hides the pride of a long chain.
 */
function wajahSendiri(keadaan: KeadaanKualibelanga): EkspresiPelari {
  if (keadaan.now < keadaan.vis.pusingSampai) return 'pusing';
  if (sedangDiam(keadaan)) return 'ngos';
  if (sedangLomba(keadaan) && keadaan.host.rantai >= RANTAI_BANGGA) return 'bangga';
  return keadaan.fase === 'akhir' ? 'tekad' : 'senang';
}

function tanganSendiri({ vis, now, bawa }: KeadaanKualibelanga): TanganPelari {
  if (now - vis.sorakT < 0.8) return 'angkat';
  // The pump gesture needs `bawa` as well as a recent pump hop; without it the check falls through
  // to the raised hands of a comeback.
  if (bawa && now - vis.pompaT < 0.45) return 'pompa';
  return now - vis.bangkitT < 1 ? 'angkat' : 'pegang';
}

function perbaruiMimik(keadaan: KeadaanKualibelanga) {
  const { vis, reaksi, now } = keadaan;
  vis.pegang = reaksi?.jenis === 'menang' ? 'centong' : null;
  if (!reaksi) {
    vis.ekspresi = vis.gayaEkspresi ?? wajahSendiri(keadaan);
    // 'pegang' from the style means no wish, so a cheer or pump can still move his hands.
    vis.tangan = vis.gayaTangan === 'pegang' ? tanganSendiri(keadaan) : vis.gayaTangan;
  } else if (reaksi.jenis === 'menang') {
    const busur = Math.min(1, (now - reaksi.t0) / LONCAT_MENANG.lama);
    vis.ekspresi = 'bangga';
    vis.tangan = 'angkat';
    // Takes the higher of hop and victory jump, so neither pulls him down. The jump peaks at 90
    // after 0.35 s and adds nothing from 0.7 s on.
    vis.y = Math.max(vis.y, LONCAT_MENANG.tinggi * Math.sin(Math.PI * busur));
  } else {
    // A draw skips the sadness and goes straight to the smile and thumbs up.
    const sedih = reaksi.jenis === 'kalah' && now - reaksi.t0 < LAMA_SEDIH;
    vis.ekspresi = sedih ? 'sedih' : 'senang';
    vis.tangan = sedih ? 'pegang' : 'jempol';
  }
}

/** One step of both runners' poses; it comes after the step of the action's style. */
export function perbaruiPoseKualibelanga(pentas: PentasKualibelanga, dt: number) {
  perbaruiLoncat(pentas.keadaan);
  perbaruiDiam(pentas, dt);
  perbaruiMimik(pentas.keadaan);
  perbaruiSaingan(pentas.keadaan, dt);
}
