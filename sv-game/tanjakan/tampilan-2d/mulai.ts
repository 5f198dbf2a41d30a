// The page of the 2D view: builds the game, connects it to the service, and lets it run while its art loads.
import '../kanvas/gaya.css';
import './gaya.css';
import { tungguHuruf } from '../../runtime/halaman';
import { adalahRekam } from '../../shared/bersih/saring';
import { dahulukanGambar } from '../../shared/suara/berkas';
import { KENDARAAN_TINGKAT } from '../../shared/tanjakan/kendaraan';
import { ambilLetakWidget } from '../../shared/tanjakan/letak';
import type { WidgetHud } from '../../shared/tanjakan/widget';
import {
  ADEGAN_25,
  daftarkanAsetPoles,
  kosongkanCacheTeks,
  letakElemen,
  muatGrup,
  RENDER_25,
  tahanSelamaMuat,
} from '../kanvas';
import { GAMBAR } from '../kanvas/seni/gambar';
import { bukaHalamanTanjakan, bukaPanelUji, pasangLoop, pasangSuara, rakitHud } from '../rakit-halaman';
import { type PeganganTanjakan, sambungkanTanjakan } from '../sambungkan';
import { BATAS_MUAT_2D, muatManifes2d } from './dunia';
import { buatGame2d, type Game2d } from './game';
import { ubahAksi2d } from './gift';
import { muatManifesP2 } from './kuas';
import { buatLapisSuara2d } from './suara';

export interface Pegangan2d extends PeganganTanjakan {
  game2d: Game2d;
}

/** Of the kit's pictures the view draws the podium and the giants' icons; cards only where its own ribbons are off. */
const GRUP_ASET = ['momen', 'raksasa'];
const GRUP_KARTU = ['splash', 'polesSplash'];

// Must come before the changes to GAMBAR below: they write into entries by id, and an entry that
// is not there would throw.
daftarkanAsetPoles();
// Only vehicles with `sinema` can fly in as giants, so just their icons join the group that this
// view loads.
for (const { sinema, ikon } of Object.values(KENDARAAN_TINGKAT)) {
  if (sinema) GAMBAR[`poles.ikonb.${ikon}`].grup = 'raksasa';
}
// A result shows the streamer's own car in their place.
for (const id of ['momen.menang', 'momen.kalah']) GAMBAR[id].cadangan = true;
const halaman = bukaHalamanTanjakan('t25', 't2d');
const { info, q, elemen, input, bus, tema, mobil } = halaman;
const demo = info.demo || info.uji;
/**
 * The HUD's callbacks need the moments, the moments come with the game, and the game needs the
 * HUD. This variable breaks the circle: until it is filled below, both callbacks answer false.
 */
let momen2d: Game2d['momen2d'] | undefined;

const bungkus = rakitHud(
  halaman,
  {
    tampilan: '2.5d',
    letak: (overlay, arah, id) => ambilLetakWidget(overlay, arah, id as WidgetHud, '2d'),
    splashBesar: (...isi) => momen2d?.splashBesar(...isi) ?? false,
    hasilSendiri: (...isi) => momen2d?.hasilSendiri(...isi) ?? false,
  },
  {
    // A record without a style gets 'papan', in a copy; a named style such as 'tv' passes
    // unchanged.
    sebelum: (overlay) => (adalahRekam(overlay) && !overlay.gaya ? { ...overlay, gaya: 'papan' } : overlay),
    sesudah(overlay) {
      // Drawing code reads the overlay from here, as the plane does to find its height.
      ADEGAN_25.ovl = overlay;
      // The order of the two tests matters. `game` is a constant declared further down, and
      // reading it before that line would throw; `momen2d` is set only after it. Before the art is
      // ready the start function makes the first load itself.
      if (momen2d && game.V.siapGambar) muatSeni();
    },
  },
);

const game = buatGame2d({
  kanvas: elemen.kanvas,
  hud: bungkus.hud,
  suara: pasangSuara(halaman, buatLapisSuara2d),
  kualitas: q.get('kualitas'),
  zona: q.get('zona') ?? '',
  bus,
  input,
  demo,
  tema,
});
momen2d = game.momen2d;
game.atur({ aturan: { mobil } });
addEventListener('resize', game.ukur);
const loop = pasangLoop(halaman, game);

const sambungan = sambungkanTanjakan({
  game,
  bungkus,
  bus,
  loop,
  demo,
  q,
  tampilan: '2.5d',
  mesin: '2d',
  ubahAksi: ubahAksi2d,
  onPesan: game.elemen.pesan,
});
if (sambungan.pulihan) game.pengendali.pulih();
const pegangan = Object.assign(globalThis.SV ?? {}, { game2d: game, siap: false });
void bukaPanelUji(halaman, { game, loop, fx: { count: () => 0 } });

/**
 * Also runs after an overlay change, since switching the ribbons off makes the card groups
 * necessary: two groups with ribbons, four without.
 */
function muatSeni() {
  const grup = letakElemen('pita').on ? GRUP_ASET : [...GRUP_ASET, ...GRUP_KARTU];
  void muatGrup(grup, { kualitas: RENDER_25.kualitas });
}

async function mulaiTanjakan2d() {
  // Taken before the loop's first frame, so that the round cannot start in the frames drawn while
  // the art loads. It is given back at the end of this function.
  const lepas = tahanSelamaMuat(game.S, sambungan.penahan);
  loop.start();
  const seni = muatManifes2d();
  dahulukanGambar(seni);
  await Promise.all([seni, tungguHuruf(1000 * BATAS_MUAT_2D)]);
  // The loop has been drawing since before the fonts were waited for, so cached text may still be
  // in a substitute font.
  kosongkanCacheTeks();
  // From here on a change of the overlay may load pictures too.
  game.V.siapGambar = true;
  if (q.has('host')) game.elemen.pesan({ t: 'tn_host', nama: q.get('host') });
  // Not awaited: the podium's steps, for one, have a plain drawing for when their sprite is not
  // there.
  void muatManifesP2();
  game.videoWin.siapkan();
  muatSeni();
  await lepas(400, 100);
  pegangan.siap = true;
}
void mulaiTanjakan2d();
