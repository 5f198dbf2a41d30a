// The page of the 3D view: builds the game, connects it to the service and lets it run.
import '../../runtime/hud/komentar-ringkas.css';
import './gaya.css';
import { PerspectiveCamera, Scene } from 'three';
import { tungguHuruf } from '../../runtime/halaman';
import { pasangMerek } from '../../runtime/kanvas/spanduk';
import { buatEfekPartikel } from '../../runtime/tiga-d/partikel';
import { buatPenggambar3d } from '../../runtime/tiga-d/penggambar';
import { ambilMilik } from '../../shared/bersih/saring';
import { createSuara } from '../../shared/suara/mesin';
import { ADEGAN_25 } from '../../shared/tanjakan/kanvas-25d';
import { pasangLapisMenang } from '../hud/lapis-menang';
import { buatPengendaliMenang } from '../inti/cara-menang';
import { bukaHalamanTanjakan, bukaPanelUji, pasangLoop, pasangSuara, rakitHud } from '../rakit-halaman';
import { sambungkanTanjakan } from '../sambungkan';
import { buatGameTanjakan3d } from './game';
import { buatRigKamera } from './kamera';

declare global {
  var __fotoSelesai: unknown;
}

/**
 * From the value of `foto` in the address to the method of the photo tool that takes this picture.
 */
const FOTO = {
  aksi: 'fotoAksi',
  logo: 'fotoLogo',
  mobil: 'fotoMobil',
  bensin: 'fotoBensin',
  win: 'fotoWin',
  finish: 'fotoFinish',
} as const;
const TUNGGU_HURUF_MS = 1000;
/** Width of the world in view, m. */
const LEBAR_TEGAK = 24;
const LEBAR_DATAR = 38;

const halaman = bukaHalamanTanjakan();
const { info, q, elemen, input, bus, tema } = halaman;
const foto = q.get('foto');

// Signs and labels are painted once, so their letters must be there; a broadcast does not wait long for them.
await tungguHuruf(TUNGGU_HURUF_MS, ['40px "Lilita One"']);

const rend = buatPenggambar3d(elemen.kanvas, q.get('kualitas') ?? 'tinggi');
const scene = new Scene();
const camera = new PerspectiveCamera(30, 16 / 9, 0.5, 4000);
const rig = buatRigKamera(camera);
const fx = buatEfekPartikel(scene, rend.q.partikel);
const bungkus = rakitHud(halaman);

/**
 * Recording implies the demo.
 */
const rekam = q.get('rekam') === '1';
const demo = rekam || info.demo;
/**
 * A photo page has no sound, so whoever uses `suara` must allow for null.
 */
const suara = foto ? null : pasangSuara(halaman, createSuara);

const game = buatGameTanjakan3d({ scene, camera, rig, fx, rend, input, bus, hud: bungkus.hud, demo, suara, tema });
const { G, S } = game;
rend.setup(scene, camera);

const menang = buatPengendaliMenang(game, {
  kunciSesi: 'tn3d-baru-menang',
  saatGanti(on) {
    ADEGAN_25.hitungSeragam = on;
  },
  geserBatas: (meter) => G.geserTembok(-meter),
  bunyiHitung: (_angka, akhir) => suara?.bunyi('detik', { akhir }),
});
const lapisMenang = pasangLapisMenang({ baru: menang, G, S });
/**
 * The methods are kept before they are replaced below; the new ones would otherwise call
 * themselves without end.
 */
const { step, atur } = game;
game.step = (dt) => {
  // The win mode learns whether the phase clock went forward in this step: from 2 to 2.01 it did;
  // when it stands still or starts again at 0 it did not.
  const faseT = S.faseT;
  step(dt);
  menang.langkah(dt, S.faseT > faseT);
  lapisMenang.perbarui(dt);
};
G.saatRonde = menang.ronde;
game.atur = (pesan) => {
  atur(pesan);
  // A message without rules leaves the win mode as it is.
  if (pesan.aturan) menang.atur(pesan.aturan);
};

if (!foto) pasangMerek({ tahan: () => S.fase === 'hasil', y: (W, H) => (H > W ? 0.3 : 0.25) * H });

function sesuaikanUkuran() {
  rend.resize(camera);
  // A square picture counts as landscape: 426 by 240 shows 38 m, 240 by 426 shows 24 m.
  rig.width = camera.aspect < 1 ? LEBAR_TEGAK : LEBAR_DATAR;
}
// No resize event comes at the start, so the size is set once by hand, before `snap` puts the
// camera in place.
sesuaikanUkuran();
rig.snap();
addEventListener('resize', sesuaikanUkuran);

const loop = pasangLoop(halaman, game);
loop.start();

const sambungan = sambungkanTanjakan({
  game,
  bungkus,
  bus,
  loop,
  demo,
  q,
  tampilan: '3d',
  ubahAksi: menang.ubahAksi,
});
// Only the connection tells whether there was a state to restore, so the win mode has to wait for
// it.
if (sambungan.pulihan) menang.pulih();
// The browser test takes `baru` as the sign that the page is ready, so it is set after the
// restoring.
Object.assign(globalThis.SV ?? {}, { baru: menang });

const mobil = q.get('mobil');
if (mobil) sambungan.atur({ aturan: { mobil } });

async function jalankanFoto(jenis: string) {
  const alat = ambilMilik(FOTO, jenis);
  if (alat) globalThis.__fotoSelesai = await (await import('../../tools/foto-tanjakan'))[alat]();
}
if (foto) void jalankanFoto(foto);

async function mulaiDemo() {
  // Loaded on demand, so an ordinary page does not fetch the demo.
  const { jalankanDemo } = await import('./demo');
  const { kirim } = sambungan;
  await jalankanDemo({
    game,
    input,
    kirim,
    rekam,
    video: q.get('video') !== '0',
    awalan: q.get('awalan') || undefined,
  });
}
if (demo) void mulaiDemo();

void bukaPanelUji(halaman, { game, loop, fx });
