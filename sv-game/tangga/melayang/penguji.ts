/*
 * Puts a test handle on the global object, through which a script can step the game, send actions,
 * let viewers join and read a status. The handle works on the running game itself, so whatever it
 * does stays in the shared state. The status functions gather that state into plain values, mostly
 * rounded, that are easy to compare.
 */
import { tanggaDariKoin } from '../../shared/tangga/aksi';
import { lamaGiftM } from '../../shared/tangga/dorong';
import { KIND_MELAYANG, kindTanggaDariMelayang } from '../../shared/tangga/melayang';
import type { Tim } from '../../shared/tim';
import type { BagianHalaman } from '../game/halaman';
import type { AksiGame } from '../game/tipe';
import { titikBadanLayar, titikKakiLayar } from '../kamera/layar';
import { keadaanTangga as S } from '../keadaan';
import { AKSI_BARU, KATALOG_M } from '../lajur';
import { LANGKAH_DT, LEBAR, TINGGI } from '../tetapan';
import { dua, NAMA_PENGUJI, statusRonde } from '../uji/status';
import type { GameMelayang } from './game';
import { keadaanMelayang as M } from './keadaan';

/** Where the sample viewers' pictures lie. Avatars count only over https. */
const DASAR_AVATAR: string = import.meta.env?.VITE_AVATAR_UJI ?? 'https://avatar.invalid/';
const CARA_UJI = { komentar: true, kataMaju: 'naik', kataMundur: 'turun', giftMaju: 'Rose', giftMundur: 'TikTok' };

/**
 * Returns x and y alone, so callers may pass objects with further fields and none of them leak
 * into the status.
 */
const bulat = ({ x, y }: { x: number; y: number }) => ({ x: Math.round(x), y: Math.round(y) });

function statusHost() {
  const kaki = bulat(titikKakiLayar());
  return {
    ...bulat(titikBadanLayar()),
    kakiX: kaki.x,
    kakiY: kaki.y,
    pose: S.vis.hp?.kunci ?? '',
    paksa: M.hostAksiM ?? '',
  };
}

function statusRegu() {
  // Before the spectators are first placed there is no record; the defaults then give empty lists
  // and 0 instead of an error.
  const { penonton = [], plus = [], F = 0 } = M.reguM ?? {};
  return {
    penonton: penonton.map(({ nama, tim, awan, n, formasi, ...titik }) => ({
      nama,
      tim,
      ...bulat(titik),
      awan,
      n,
      formasi,
    })),
    plus: plus.map(({ tim, n, ...titik }) => ({ tim, n, ...bulat(titik) })),
    F: dua(F),
  };
}

/**
 * Accounts, coins and stone counts are copied, so a kept status does not change with them. The
 * podium rows and the assets are handed over as they are. The stones read null until a first frame
 * has been counted.
 */
function statusMelayang({ inti }: GameMelayang) {
  const { sinema, podium } = S;
  const kuasai = inti.kuasai();
  return {
    ...{ versi: S.versi, ...statusRonde(), ...statusRegu(), host: statusHost() },
    arus: S.arus.map(({ km, sisi, sisa, k, n, kuasai, nama }) => ({
      km,
      sisi,
      sisa: dua(sisa),
      u: dua(k / n),
      kuasai,
      nama,
    })),
    ...{
      kuasaiNaik: dua(kuasai.naik),
      kuasaiTurun: dua(kuasai.turun),
      adu: S.adu.on,
      jenisAdu: M.kuasaiM?.jenis ?? '',
    },
    ...{
      tertunda: dua(inti.tertunda()),
      akun: { ...S.akun },
      koin: { ...S.koin },
      roster: Object.keys(S.roster).length,
    },
    aksiBaru: M.aksiM.aktif.map(({ km }) => km),
    sinema: sinema && { km: sinema.km, t: dua(sinema.t), jeda: sinema.jeda },
    ...{ podium: podium?.tiga ?? null, podiumTim: podium?.tim ?? null },
    splash: S.splash.filter(({ hidup }) => hidup).map(({ akey, nama, tier }) => ({ akey, nama, tier })),
    ...{ batu: S.frameN > 0 ? { ...M.statDuniaM } : null, partikel: S.jumlahPartikel, aset: S.aset },
  };
}

function buatPenguji({ game, loop, bus, suara, kendali }: BagianHalaman<GameMelayang>) {
  const { inti } = game;
  let nomorGabung = 1000;

  /** Runs so many seconds at once, with a frame after every so many steps and one at the end. */
  function majuDengan(detik: number, sebelumLangkah?: (i: number) => void, tiap = 2) {
    // Everything runs within one call, so the page's own loop cannot step in between. Five steps
    // with tiap 2 draw after the second and the fourth and once more at the end; 0 seconds still
    // draws one frame. The callback gets the index of the step about to run.
    for (let i = 0; i < Math.round(detik / LANGKAH_DT); i++) {
      sebelumLangkah?.(i);
      game.step(LANGKAH_DT);
      if ((i + 1) % tiap === 0) game.render();
    }
    game.render();
  }

  return {
    ...{ game, inti, loop, bus, suara, kendali, AKSI_BARU, KIND: KIND_MELAYANG, efek: KATALOG_M, W: LEBAR, H: TINGGI },
    ...{ ke: game.ke, lewati: inti.lewatiSinema, henti: loop.stop, lamaGift: lamaGiftM, tangga: tanggaDariKoin },
    majuDengan,
    // Leaving out tiap passes undefined on, which brings in the default of 2.
    maju: (detik: number, tiap?: number) => majuDengan(detik, undefined, tiap),
    status: () => statusMelayang(game),
    av: (nomor: number) => `${DASAR_AVATAR}${nomor}.webp`,
    jalan() {
      loop.stop();
      loop.start();
    },
    /** Sends an action as the service would. */
    aksi(id: string, by = NAMA_PENGUJI, { koin, n = 1, ev = '', tp, kg }: AksiGame = {}): boolean {
      // An id that cannot be turned into an action gives null, and the answer is false without
      // anything being sent.
      const aksi = kindTanggaDariMelayang(id, koin);
      return aksi !== null && game.kirimAksi({ ...aksi, n, by, ev, tp, kg });
    },
    /** A viewer joins a team of `n` members. */
    gabung(nama: string, timAtauSisi: string, cara = 'komentar', n = 0) {
      // Only the two words for the lower side lead there; anything else, a misspelling included,
      // joins maju.
      const tim: Tim = timAtauSisi === 'mundur' || timAtauSisi === 'turun' ? 'mundur' : 'maju';
      const dikenal = Object.values(S.roster).filter((anggota) => anggota.tim === tim).length;
      // The joined team counts at least one more than the members already known. With four in the
      // roster and n left at 0 it reports 5, while the other team reports 0.
      const anggota = (milik: Tim) => ({ n: milik === tim ? Math.max(n, dikenal + 1) : n, akhir: [] });
      game.setTim({
        t: 'tn_tim',
        ...{ on: true, cara: CARA_UJI, maju: anggota('maju'), mundur: anggota('mundur') },
        baru: { id: ++nomorGabung, nama, tim, av: '', cara },
      });
    },
  };
}

declare global {
  /** Drives the melayang version from a script or the console. */
  var TM_UJI: ReturnType<typeof buatPenguji>;
}

export function pasangUjiMelayang(bagian: BagianHalaman<GameMelayang>) {
  globalThis.TM_UJI = buatPenguji(bagian);
}
