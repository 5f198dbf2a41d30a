// The page of Waduk Bocor: builds the dam, connects it to the service and lets it run.
import { buatPenahan, type KirimAksi, type PeganganUji } from '../../runtime/halaman';
import { pasangMerek } from '../../runtime/kanvas/pasang-merek';
import { bersihkanBarisPanduan } from '../../shared/aturan/baris-panduan';
import {
  adalahKindBendungan,
  EFEK_BENDUNGAN,
  KIND_TINGKAT_BENDUNGAN,
  LIKE_BENDUNGAN,
  panduanBendungan,
  setelanBawaanBendungan,
} from '../../shared/bendungan';
import { jalankanHalamanSungai, siapkanHalamanSungai } from '../bersama/halaman';
import { mvpHasil } from '../bersama/peringkat';
import { buatHudBendungan, type HudBendungan } from './hud';
import { buatWaduk, type Waduk } from './waduk';

export interface PeganganBendungan extends PeganganUji {
  game: Waduk;
  hud: HudBendungan;
}

/**
 * Loaded on demand: the import runs only when the `logo` tool below is called.
 */
const muatFoto = () => import('../../tools/foto-bendungan');

const dasar = await siapkanHalamanSungai('bendungan', 'Waduk Bocor', { fov: 56, jauh: 2000 });
const hud = buatHudBendungan(dasar.elemen.hud, dasar.input);
const game = buatWaduk({ ...dasar, hud });

// Height and scale depend on the orientation: at 1080 by 1920 the mark's `y` is 0.38 * 1920 =
// 729.6, while a wide page uses 0.3 of its height.
pasangMerek({
  tahan: () => game.S.fase === 'hasil',
  y: (W, H) => (H >= W ? 0.38 : 0.3) * H,
  skala: (W, H) => (H >= W ? 0.34 : 0.3),
});

/**
 * False means that the kind is not one of the dam's and nothing reached the bus. True only says
 * that the action was handed over, not that it has acted.
 */
const kirimAksiBendungan: KirimAksi = (kind, n, by, ev, av, koin, kg) => {
  if (!adalahKindBendungan(kind)) return false;
  dasar.bus.ingest(kind, n, by, ev, av, Number(koin), kg);
  return true;
};

/**
 * The HUD takes the overlay first, and the game measures after it. `baris` may be anything, as it
 * is cleaned here.
 */
function terapkanOverlay(overlay: unknown, baris: unknown) {
  hud.setOverlay(overlay, bersihkanBarisPanduan(baris));
  game.ukur();
}

const bawaan = setelanBawaanBendungan();
// The defaults take the same path as later settings from `set`, and are in place before the page
// starts to run.
terapkanOverlay(bawaan.overlay, panduanBendungan(bawaan));
dasar.suara?.atur(bawaan.aturan.suara);

// The spread comes first, so that the wrapped `status` replaces the game's own and adds `fitur` to
// it.
await jalankanHalamanSungai(dasar, {
  game: { ...game, status: () => ({ ...game.status(), fitur: ['koin'] }) },
  penahan: buatPenahan(game.tahan),
  kirim: kirimAksiBendungan,
  set: ({ overlay, items }) => terapkanOverlay(overlay, items),
  onTim: hud.setTim,
  // Outside the dam the teams go by other names: `jaga` becomes `maju` and `banjir` becomes
  // `mundur`, as in the podium of `akhiriRondeBendungan`.
  hasil: ({ mvp, ...hasil }) => ({ ...hasil, mvp: { maju: mvpHasil(mvp.jaga), mundur: mvpHasil(mvp.banjir) } }),
  pesanSiap: { sv: 'wb-siap' },
  alat: { logo: async () => (await muatFoto()).fotoLogo() },
  pegangan: { hud, siap: game.siap },
  panel: {
    efek: EFEK_BENDUNGAN,
    urut: {
      bantuan: [...KIND_TINGKAT_BENDUNGAN.maju, LIKE_BENDUNGAN.maju],
      musuh: [...KIND_TINGKAT_BENDUNGAN.mundur, LIKE_BENDUNGAN.mundur],
    },
    judul: { bantuan: 'Tim Penjaga', musuh: 'Tim Banjir' },
    kunci: 'Derek: ← / A · → / D geser · Spasi / ↓ jatuhkan karung',
  },
});
