// The page of Hantu Bekal: builds the game, connects it to the service and lets it run.
import { buatBusGift } from '../runtime/bus-gift';
import {
  ambilElemen,
  bacaHalaman,
  buatLoopOtomatis,
  buatPenahan,
  ikutiUkuran,
  jalankanHalaman,
  type KirimAksi,
  type PeganganUji,
  pasangSuaraHalaman,
  simpanPoster,
  tempatBawaan,
  tungguHuruf,
} from '../runtime/halaman';
import { pasangMerek } from '../runtime/kanvas/pasang-merek';
import { keRekam, type Rekam } from '../shared/bersih/saring';
import { adalahKindZombi, ID_ZOMBI, JUDUL_ZOMBI, type KindZombi, setelanBawaanZombi } from '../shared/zombi';
import { createSuaraZb, type SuaraZb } from '../shared/zombi/suara';
import { buatDemoZombi } from './demo';
import { buatGameZombi, type GameZombi } from './game';
import { buatHudZombi, type HudZombi } from './hud';
import { buatKendaliZombi, type KendaliZombi } from './kendali';
import { buatPenjagaHasil } from './penjaga-hasil';

/**
 * What tests and tools reach from outside, on top of the common handle. suara is null on a page
 * without sound.
 */
export interface PeganganZombi extends PeganganUji {
  game: GameZombi;
  hud: HudZombi;
  kendali: KendaliZombi;
  suara: SuaraZb | null;
  alat: typeof ALAT_ZOMBI;
}

declare global {
  /** Only on a page that is stepped by hand: plays so many seconds, draws once and gives the phase. */
  var ZB_maju: ((detik?: number) => string) | undefined;
}

const TUNGGU_HURUF_MS = 3000;
const HP_DEMO = 500;

const info = bacaHalaman(ID_ZOMBI, { judul: JUDUL_ZOMBI, alat: 'selalu' });
const { q, demo } = info;
const { panggung, kanvas, hud: wadahHud, panel } = ambilElemen();
/**
 * Pages for pictures and pages stepped by hand get neither sound nor the brand mark.
 */
const untukMedia = Boolean(q.get('foto')) || info.langkah;
const otomatis = q.get('auto') === '1';

// The boards by the road are painted once, so their letters must be there.
await tungguHuruf(TUNGGU_HURUF_MS, ['800 20px "Plus Jakarta Sans"']);

const suara = info.bersuara && !untukMedia ? createSuaraZb({ musik: !info.pratinjau && q.get('musik') !== '0' }) : null;
const saklar = pasangSuaraHalaman(
  info,
  suara && {
    siap: suara.buka,
    // A getter, so the context is looked up at each use and not fixed when this object is built.
    get ctx() {
      return suara.ctx;
    },
  },
);
// Tried at load and again through onTekan at a press, because browsers may hold back audio until
// the user does something.
saklar.buka();
if (!info.pratinjau) suara?.musik(true);

const bus = buatBusGift();
const kendali = buatKendaliZombi({ panggung, onTekan: saklar.buka });
const hud = buatHudZombi(wadahHud, { kendali });
/**
 * The demo overrides only hp and keeps the other default rules. With stiker=svg no picture path is
 * given, and a page stepped by hand skips panaskan.
 */
const game = buatGameZombi({
  ...{ kanvas, hud, bus, kendali, demo, otomatis, suara },
  kualitas: q.get('kualitas'),
  aturan: { ...setelanBawaanZombi().aturan, ...(demo && { hp: HP_DEMO }) },
  gambarAksi: q.get('stiker') === 'svg' ? undefined : (kind) => `./zombi-aksi/${kind}.webp`,
  panaskan: !info.langkah,
});
const { G, S } = game;
// The mark is held back during a gift's pause and in the closing phases.
if (!untukMedia) pasangMerek({ tahan: () => S.jeda > 0 || S.fase === 'akhir' || S.fase === 'hasil' });

const kirimAksiZombi: KirimAksi = (kind, n, by, ev, av, koin, kg) => {
  // Unknown kinds stop here and never reach the bus; the false tells the sender so.
  if (!adalahKindZombi(kind)) return false;
  bus.ingest(kind, n, by, ev, av, koin, kg);
  return true;
};

function aturZombi(pesan: Rekam) {
  game.atur(pesan);
  // The settings come from outside, so keRekam stands between them and the field access, and a
  // missing level leaves the sound as it is.
  const level = keRekam(pesan.aturan).suara;
  if (level) suara?.atur(level);
}

const langkahDemo = demo ? buatDemoZombi(bus) : null;
const loop = buatLoopOtomatis(info, {
  // The demo goes first, so a gift that falls due is on the bus before the game takes the same
  // step.
  step(dt) {
    langkahDemo?.(dt);
    game.step(dt);
  },
  render: game.render,
  setOtomatis: game.uji.otomatis,
  ...{ G, kendali, otomatis },
});
if (info.langkah) {
  globalThis.ZB_maju = (detik) => {
    loop.maju(detik);
    return S.fase;
  };
}

const tempat = tempatBawaan(info);
/**
 * Loaded on demand, so an ordinary page doesn't fetch the photo tools.
 */
const muatFoto = () => import('../tools/foto-zombi');
const ALAT_ZOMBI = {
  poster: (nama?: string) => simpanPoster(kanvas, ID_ZOMBI, nama, game.setelahRender()),
  ikonAksi: async (opsi?: object) => (await muatFoto()).fotoAksi({ game, ...opsi }),
  pratinjauIkon: async (kind: KindZombi) => (await muatFoto()).ikonDataUrl(game, kind),
};
const halaman = jalankanHalaman(info, {
  ...{ game, bus, loop, tempat },
  penahan: buatPenahan(game.tahanMulai),
  kirim: kirimAksiZombi,
  atur: aturZombi,
  onTim({ cara }) {
    if (!cara) return;
    // Anything but a text becomes undefined, so the HUD gets no numbers or objects as words.
    // Comments count as on unless komentar is exactly false.
    const kata = (nilai: unknown) => (typeof nilai === 'string' ? nilai : undefined);
    hud.setCara({
      kataLapar: kata(cara.kataMaju),
      kataKebun: kata(cara.kataMundur),
      komentar: cara.komentar !== false,
    });
  },
  potret: { ambil: game.potretData, pakai: game.pulih, pesanGagal: 'potret ronde gagal disimpan' },
  pegangan: { hud, kendali, suara, alat: ALAT_ZOMBI },
});
// Needs halaman, so it can't be set earlier, and it has to be in place before the loop starts or a
// result could go unreported.
G.onHasil = buatPenjagaHasil(halaman, tempat.penyimpanan);

ikutiUkuran(panggung, game.ukur);
loop.start();

// The imports from here on come after the start, so the game already runs while they load.
if (q.get('panel') === '1') (await import('./panel')).pasangPanelZombi(panel, { bus, game, loop, input: kendali });

// Recording needs a page without a token and ZB_maju, which exists only with langkah.
if (!info.token && globalThis.ZB_maju && q.get('rekam') === '1')
  (await import('../tools/rekam-zombi')).pasangRekam({ game, kirim: kirimAksiZombi, maju: globalThis.ZB_maju });
if (!info.token && q.get('foto') === 'aksi')
  await (await import('../tools/jalankan')).jalankanAlat(ALAT_ZOMBI.ikonAksi);
