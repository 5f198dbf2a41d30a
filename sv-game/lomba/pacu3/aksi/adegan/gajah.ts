/*
 * Runs the elephant's help at the stern as a timetable. The ages in MULAI drive both halves:
 * perbarui fires shouts, poses and foam as they are passed, and gambar picks the picture that
 * belongs to the same age, so the two stay together when an age is changed. tempatDari anchors the
 * flight in, the stay and the farewell alike; it refills one shared record, whose values the
 * callers copy out at once.
 */
import { EASING } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { type OpsiSemburLomba, semburPartikelLomba, tanpaJatahPartikelLomba } from '../../../mesin/efek';
import { buihPacu3, percikBesarPacu3 } from '../../dunia/semburan';
import { lonjakJalurPacu3, poseAksiPendayungPacu3, reaksiPenariPacu3 } from '../../jalur/kait';
import type { AksiTempel } from '../../keadaan';
import { PALET_PACU3 as PALET } from '../../palet';
import { gambarBingkaiAksiDiPacu3, titikBingkaiAksiPacu3 } from '../bingkai';
import { menurutGandaPacu3 } from '../konteks';
import { gambarSplashRajaPacu3 } from '../splash/gambar';
import { gambarLencanaKaliPacu3, potongDiAir, teriakAksiPacu3, Y_AIR } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi, KonteksJalur } from '../tipe';
import { busur, sekaliPadaPacu3, tahapAksi, tiapSelaPacu3 } from '../waktu';

// An elephant puts his trunk to the stern, draws breath, sneezes the boat forward, and is ashamed of it.

const JANGKAR = 'buritanTempel';
/** The age at which each part of it starts. */
const MULAI = { hirup: 0.1, tahan: 0.5, bersin: 1.15, reda: 1.65, malu: 2.05, dorong: 3.05 };
const LAMA_PAMIT = 1.2;
const Y_POTONG = Y_AIR + 14;
// biome-ignore format: one look
const SEMBURAN: OpsiSemburLomba = { j: 'asap', w: [PALET.buih, '#E3FBF6', PALET.putih], sudut: -0.15, sebar: 0.45,
  v0: 220, v1: 560, ay: 60, drag: 0.9, umur0: 0.6, umur1: 1.1, u0: 9, u1: 16, uAkhir: 30, a: 0.95 };

/** Through his leaving too, or the boat would take him off the stage. */
const geserJalur = () => 70;

const tempat = { x: 0, y: 0, skala: 1 };

/** He stands so that the tip of his trunk touches the stern. */
function tempatDari(k: KonteksJalur) {
  const buritan = k.jangkar(JANGKAR);
  const belalai = titikBingkaiAksiPacu3('gajah-tempel', 'belalai');
  // The scale comes first because both offsets below are multiplied by it.
  tempat.skala = menurutGandaPacu3(k, 0.85, 0.57);
  tempat.x = buritan.x - tempat.skala * belalai.x;
  tempat.y = buritan.y - tempat.skala * belalai.y;
  return tempat;
}

/**
 * The resting picture holds before 0.1 and again from 3.05; in between come the breath until 1.15,
 * the sneeze until 2.05, then the shame. tahan and reda change no picture. The later tests rely on
 * the earlier ones having returned.
 */
function bingkaiPada(umur: number) {
  if (umur < MULAI.hirup || umur >= MULAI.dorong) return 'gajah-tempel';
  if (umur < MULAI.bersin) return 'gajah-hirup';
  return umur < MULAI.malu ? 'gajah-bersin' : 'gajah-malu';
}

function tarikNapas(rec: AksiTempel, k: KonteksAksi) {
  const { x, y, skala } = tempatDari(k);
  const mata = titikBingkaiAksiPacu3('gajah-hirup', 'mata');
  const xMata = x + skala * mata.x;
  const yMata = y + skala * mata.y;
  if (sekaliPadaPacu3(rec, k, 'hirup', MULAI.hirup)) {
    // The maximum keeps the shout from sliding off to the left: with his eye at x 20 it stands at
    // 80, not at 50.
    teriakAksiPacu3(k, Math.max(80, xMata + 30), yMata - 56, 'HAA…', PALET.krem, 30);
  }
  if (!sekaliPadaPacu3(rec, k, 'tahan', MULAI.tahan)) return;
  teriakAksiPacu3(k, Math.max(210, xMata + 160), yMata - 118, 'HAAA…', PALET.krem, 42);
  // 1.55 seconds from the age of 0.5 end at 2.05, just as the shame begins.
  poseAksiPendayungPacu3(k.pentas, 'runduk', 1.55);
}

function bersin(k: KonteksAksi, x: number, y: number) {
  const { pentas, q, t } = k;
  teriakAksiPacu3(k, x + 140, y - 80, 'HACHIII!', PALET.emasTerang, 64);
  lonjakJalurPacu3(pentas, 1);
  tanpaJatahPartikelLomba(pentas, () => {
    // The added 5 is a floor: a q of 1 gives 19 particles, and a q of 0 still gives 5.
    semburPartikelLomba(pentas, x + 10, y, Math.round(14 * q) + 5, SEMBURAN);
    percikBesarPacu3(pentas, x + 60, 672, Math.round(8 * q) + 2, 0.8);
  });
  reaksiPenariPacu3(pentas, 'runduk', 1.4, { tanjak: false });
  // Lasts as long as the dancer's crouch started above, so the two end together.
  pentas.keadaan.penari.tanjakTerbang = { t0: t, dur: 1.4 };
}

function perbarui(rec: AksiTempel, k: KonteksAksi) {
  const { pentas, umur } = k;
  const { x, y, skala } = tempatDari(k);
  const semburan = titikBingkaiAksiPacu3('gajah-bersin', 'semburan');
  const xSembur = x + skala * semburan.x;
  const ySembur = y + skala * semburan.y;
  tarikNapas(rec, k);
  if (sekaliPadaPacu3(rec, k, 'bersin', MULAI.bersin)) bersin(k, xSembur, ySembur);
  // The spray stops at 1.65, which is 0.4 seconds before the sneezing picture does.
  if (umur >= MULAI.bersin && umur < MULAI.reda && tiapSelaPacu3(rec, k, 'sembur', 0.06)) {
    buihPacu3(pentas, xSembur, ySembur, 2, 1, 2.2);
  }
  if (umur > MULAI.malu && tiapSelaPacu3(rec, k, 'buih', 0.16)) {
    buihPacu3(pentas, k.jangkar('pompong').x - 10, 674, 1, -1, 1.2);
  }
}

function gambar(rec: AksiTempel, k: KonteksAksi) {
  const { x, y, skala } = tempatDari(k);
  const bingkai = bingkaiPada(k.umur);
  const goyang = k.umur >= MULAI.dorong ? 2 * Math.sin(6 * k.t) : 0;
  // Halving the share uses just the rising half of the arc, so he is at his highest when the
  // breath ends and does not sink back before the sneeze.
  const naik = bingkai === 'gajah-hirup' ? 3 * busur(tahapAksi(k.umur, MULAI.hirup, 1) / 2) : 0;
  potongDiAir(k.ctx, Y_POTONG);
  gambarBingkaiAksiDiPacu3(k, bingkai, null, x + goyang, y - naik, skala);
  gambarLencanaKaliPacu3(rec, k, x + 40, y - 130);
}

function gambarPamit(_: AksiTempel, k: KonteksAksi) {
  const { x, y, skala } = tempatDari(k);
  // Counted in shares of the farewell: he stays put until 0.66 seconds and is gone at 1.2. Halfway
  // through the retreat he is 15 to the left and 9 lower, and his alpha is halved.
  const mundur = tahapAksi(k.umur / LAMA_PAMIT, 0.55, 0.45);
  potongDiAir(k.ctx, Y_POTONG);
  k.ctx.globalAlpha = (1 - k.keluar) * (1 - mundur);
  gambarBingkaiAksiDiPacu3(k, 'gajah-malu', null, x - 60 * mundur ** 2, y + 18 * mundur, skala);
}

export const GAJAH: EntriAnimasiAksi = {
  jangkar: JANGKAR,
  lapis: 'belakang',
  kena: 'lpBersin',
  ukuran: 116,
  geser: [0, 8],
  geserJalur,
  perbarui,
  gambar,
  proyektil(k, maju) {
    const { x, y, skala } = tempatDari(k);
    const masuk = EASING.outCubic(maju);
    gambarBingkaiAksiDiPacu3(k, 'gajah-tempel', null, campur(-160, x, masuk), y + 3 * busur(3 * masuk), skala);
  },
  epilog: { dur: LAMA_PAMIT, geserJalur, gambar: gambarPamit },
  splash: gambarSplashRajaPacu3,
};
