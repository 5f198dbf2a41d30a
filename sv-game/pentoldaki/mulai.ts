// The page of Pentol Mendaki: builds the game, connects it to the service and lets it run.
import { buatBusGift } from '../runtime/bus-gift';
import {
  ambilElemen,
  bacaHalaman,
  buatLoopOtomatis,
  buatPenahan,
  ikutiUkuran,
  jalankanHalaman,
  type PeganganUji,
  pasangSuaraHalaman,
} from '../runtime/halaman';
import { adalahRekam, ambilMilik, saringReal } from '../shared/bersih/saring';
import { ID_PENTOLDAKI, JUDUL_PENTOLDAKI, setelanBawaanPentoldaki, TEMA_PENTOLDAKI } from '../shared/pentoldaki';
import { buatGamePentoldaki, type GamePentoldaki } from './game';
import { buatJembatanPentoldaki, type JembatanPentoldaki } from './halaman/jembatan';
import { buatKendaliPentoldaki, type KendaliPentoldaki, pasangTombolTahan } from './halaman/kendali';
import { muatHalaman, pasangLayarMuat } from './halaman/muat';
import { buatHudPentoldaki, type HudPentoldaki } from './hud';
import { audioAsetPentoldaki } from './seni';
import { buatSuaraPentoldaki, type SuaraPentoldaki } from './suara';
import { pasangSeniPentoldaki } from './tokoh';

/**
 * What the page's handle offers to tests and tools besides the common members; `suara` is null on
 * a page without sound.
 */
export interface PeganganPentoldaki extends PeganganUji {
  interaksi: GamePentoldaki['interaksi'];
  game: GamePentoldaki;
  hud: HudPentoldaki;
  kendali: KendaliPentoldaki;
  jembatan: JembatanPentoldaki;
  suara: SuaraPentoldaki | null;
}

declare global {
  /** Only on a page that is stepped by hand: plays so many seconds, draws once and gives the phase. */
  var PD_maju: ((detik?: number) => string) | undefined;
}

/**
 * Replaces the `hp` of the default rules in the demo.
 */
const HP_DEMO = 300;

const info = bacaHalaman(ID_PENTOLDAKI, { judul: JUDUL_PENTOLDAKI, kelas: 'pd', alat: 'tanpaTiket' });
const { q, demo, langkah, alatBoleh } = info;
const { panggung, kanvas, hud: wadahHud, panel } = ambilElemen();
/** A parameter that a live's page does not obey. */
const alat = (nama: string) => (alatBoleh ? q.get(nama) : null);
/**
 * These two are read from `q` directly, so a live's page obeys them as well, unlike what goes
 * through `alat`.
 */
const otomatis = q.get('auto') === '1';
const berseni = q.get('seni') !== '0';

// A recording renders its sound offline: no gesture may open that player.
const rekamSuara = langkah && alat('rekam') === '1' && alat('suara') === 'rekam';
const bersuara = info.bersuara && !langkah && !alat('foto');
/**
 * The player is also built for a recording, but the switch below gets it just for live sound;
 * otherwise a gesture could open it.
 */
const suara = bersuara || rekamSuara ? buatSuaraPentoldaki(audioAsetPentoldaki) : null;
const saklar = pasangSuaraHalaman(
  info,
  suara && bersuara
    ? {
        siap: suara.buka,
        // A getter, so that the switch sees the context of the moment; a plain property would keep
        // the value from page start.
        get ctx() {
          return suara.ctx;
        },
      }
    : null,
);

const bus = buatBusGift();
const kendali = buatKendaliPentoldaki({ panggung, onTekan: saklar.buka });
const hud = buatHudPentoldaki(wadahHud, { kendali, demo, onSentuh: saklar.buka });
const progres = pasangLayarMuat(wadahHud);
if (berseni) pasangSeniPentoldaki();

const setelan = setelanBawaanPentoldaki();
/**
 * Any page may ask for a quality through `q`, but forcing it goes through `alat`. Outside the demo
 * the spread of `false` adds no `hp`.
 */
const game = buatGamePentoldaki({
  ...{ kanvas, hud, bus, kendali, suara, demo, otomatis },
  aturan: { ...setelan.aturan, ...(demo && { hp: HP_DEMO }) },
  kualitas: q.get('kualitas'),
  kualitasPaksa: Boolean(alat('kualitas')),
  manual: langkah,
});
/**
 * Taken once: `PD_maju` reads the phase from this `S` and the reporter is hung on this `G`, so the
 * game has to keep both objects and change them in place.
 */
const { G, S } = game;
const jembatan = buatJembatanPentoldaki({ game, bus });
game.setOverlay(setelan.overlay);
game.setCara(setelan.join);
if (alat('atas') !== null) game.setAtas(alat('atas'));
// Gets to a theme by starting new rounds: tema=2 passes 2 and 1 and so starts two. No value starts
// none.
for (let sisa = saringReal(alat('tema'), 0, TEMA_PENTOLDAKI.length - 1, 0); sisa >= 1; sisa--) game.rondeBaru();

const pemainDemo = demo ? (await import('./halaman/demo')).buatDemoPentoldaki({ bus, game }) : null;
if (demo || langkah) (await import('./halaman/uji')).pasangUjiPentoldaki({ bus, game });
const loop = buatLoopOtomatis(info, {
  // The demo's player goes first, so that what it sends is there before the game takes the same
  // step.
  step(dt) {
    pemainDemo?.step(dt);
    game.step(dt);
  },
  render: game.render,
  setOtomatis: game.uji.otomatis,
  ...{ G, kendali, otomatis },
});
// Has to come before the recorder at the end, which is attached only if `PD_maju` exists.
if (langkah) {
  globalThis.PD_maju = (detik) => {
    loop.maju(detik);
    return S.fase;
  };
}

const muatFoto = () => import('../tools/foto-pentoldaki');
const alatFoto = {
  ikonAksi: async () => (await muatFoto()).fotoAksi(),
  logo: async () => (await muatFoto()).fotoLogo(),
};

const halaman = jalankanHalaman(info, {
  ...{ game, bus, loop },
  penahan: buatPenahan(game.tahanMulai),
  kirim: (kind, n, by, ev, av, koin, kg) => jembatan.aksi({ kind, n, by, ev, av, koin, kg }),
  aksi: jembatan.aksi,
  atur: game.atur,
  set({ overlay }) {
    if (adalahRekam(overlay)) game.setOverlay(overlay);
  },
  onPesan(pesan): void {
    // `halaman` is still being made when this function is handed over, so no message may be
    // delivered before `jalankanHalaman` has returned. The session goes along with `tn_tim` alone;
    // other messages get an empty one.
    jembatan.pesan(pesan, pesan.t === 'tn_tim' ? halaman.link?.keadaan().sesi : '');
  },
  induk(pesan) {
    if (pesan.sv === 'interaksi') jembatan.interaksi(pesan);
  },
  potret: {
    // The bridge is passed both when saving and when restoring; the two calls have to stay a pair.
    ambil: () => game.potretData(jembatan),
    pakai: (data) => game.pulih(data, jembatan),
    pesanGagal: 'potret ronde gagal disimpan',
  },
  host: { setKualitas: game.setKualitas, setSuara: saklar.setSuara },
  pegangan: {
    ...{ hud, kendali, jembatan, suara, interaksi: game.interaksi, alat: alatFoto },
    get siap() {
      return globalThis.PD_SIAP === true;
    },
  },
});
// Set before the loop starts, so that no round can end without its reporter.
G.onHasil = halaman.kirimHasil;

pasangTombolTahan(game, hud);
ikutiUkuran(panggung, game.ukur);
loop.start();

const kualitasSeni = G.kualitas === 'rendah' ? 'rendah' : 'sedang';
/**
 * With `seni=0` the quality is null. The promise is kept because the photo tool at the end must
 * wait for the loading.
 */
const termuat = muatHalaman({ game, hud, progres, kualitas: berseni ? kualitasSeni : null, segera: langkah });

if (alat('panel') === '1') (await import('./halaman/panel')).pasangPanelPentoldaki(panel, { bus, game, loop, kendali });

if (globalThis.PD_maju && alat('rekam') === '1')
  (await import('../tools/rekam-pentoldaki')).pasangRekam({ game, jembatan, suara, maju: globalThis.PD_maju });

/**
 * Handed over uncalled: the tool runs after `termuat`, and its module is fetched only then.
 */
const foto = ambilMilik<() => Promise<unknown>>({ aksi: alatFoto.ikonAksi, logo: alatFoto.logo }, alat('foto'));
if (foto) void termuat.then(async () => (await import('../tools/jalankan')).jalankanAlat(foto));
