// The page of the 2.5D view: builds the game, connects it to the service and lets it run.
import '../../runtime/hud/komentar-ringkas.css';
import '../kanvas/gaya.css';
import './gaya.css';
import './muat.css';
import { laporkan } from '../../runtime/coba';
import { buatElemen } from '../../runtime/elemen';
import { AKSI_TANJAKAN } from '../../shared/tanjakan/tabel';
import { namaAksi25 } from '../hud/ikon';
import { muatAset, muatGrup } from '../kanvas';
import { daftarkanSeni25 } from '../kanvas/daftar-25d';
import { buatMikserSuara } from '../kanvas/suara';
import { bukaHalamanTanjakan, bukaPanelUji, pasangLoop, pasangSuara, rakitHud, sisipOverlay } from '../rakit-halaman';
import { sambungkanTanjakan } from '../sambungkan';
import { buatGame25 } from './game';
import { buatKlasik25 } from './lapis-klasik';
import type { Momen25 } from './momen';
import { mulaiTanjakan25 } from './muat';
import { buatLapisPoles } from './poles';
import type { Uji25 } from './uji';

declare global {
  var TN25_UJI: Uji25 | undefined;
}

daftarkanSeni25();
const halaman = bukaHalamanTanjakan('t25');
const { q, elemen, input, bus, tema, mobil } = halaman;
const { kanvas, panggung } = elemen;
panggung.classList.add('komentar-sebaris');
/**
 * Only the value `1` switches something on; `demo=true` does not.
 */
const nyala = (saklar: string) => q.get(saklar) === '1';
const rekam = nyala('rekam');
/**
 * Recording and test mode imply the demo, but the DEMO label further down appears only when `demo`
 * itself is asked for.
 */
const demo = nyala('demo') || rekam || nyala('uji');

// The HUD is older than the game, whose first round already talks to it.
let sutradara: Momen25 | undefined;
const bungkus = rakitHud(halaman, {
  tampilan: '2.5d',
  // Until the game below exists the answer is false, so the HUD can be called early without an
  // error.
  splashBesar: (...isi) => sutradara?.splashBesar(...isi) ?? false,
  hasilSendiri: (...isi) => sutradara?.hasilSendiri(...isi) ?? false,
});
const suara = pasangSuara(halaman, buatMikserSuara);
if (nyala('demo')) panggung.append(buatElemen('div', 't25-demo', 'DEMO'));

const game = buatGame25({
  kanvas,
  bus,
  hud: bungkus.hud,
  input,
  demo,
  rekam,
  suara,
  tema,
  kualitas: q.get('kualitas'),
});
const { momen } = game;
// From here on the HUD's two callbacks reach the real moments. They look the method up at each
// call, so a later replacement counts too.
sutradara = momen;

let tandaiMain = () => {};
/**
 * The promise runs its function at once, so `tandaiMain` is already the real one when the next
 * line is reached.
 */
const sudahMain = new Promise<void>((jadi) => {
  tandaiMain = jadi;
});
const poles = buatLapisPoles({ game, suara, q, sudahMain });
sisipOverlay(bungkus.hudAsli, { sesudah: poles.setOverlay });
const klasik = buatKlasik25({ game, suara, poles });

/**
 * The game's own `atur` is kept and runs first; both layers then receive the same rules.
 */
const { atur } = game;
game.atur = (pesan) => {
  atur(pesan);
  // The layer that is on goes first: switching off would undo what the other has just set up.
  for (const lapis of poles.on ? [poles, klasik] : [klasik, poles]) lapis.atur(pesan.aturan);
};
const { ronde } = momen;
// Replaced on the object itself, so a new round also reaches the classic layer. A reference to
// `ronde` taken earlier would miss it.
momen.ronde = () => {
  ronde();
  klasik.ronde();
};
// Sent after the wrapping above, so that both layers learn of it as well.
game.atur({ aturan: { mobil } });
addEventListener('resize', () => game.ukur());

const loop = pasangLoop(halaman, game);
const sambungan = sambungkanTanjakan({
  ...{ game, bungkus, bus, loop, demo, q },
  tampilan: '2.5d',
  aksiMasuk: momen.aksiMasuk,
  // The polished layer is asked first. Only when it answers null or undefined does the classic one
  // get the action.
  ubahAksi: (...isi) => poles.ubahAksi(...isi) ?? klasik.ubahAksi(...isi),
  onPesan: poles.pesan,
});
// Both layers take back their state only when the connection has restored a game.
if (sambungan.pulihan) for (const lapis of [poles, klasik]) lapis.pulih();
/**
 * This object stays shared with `pegangan`, so the test tools added to it later can be reached
 * there too.
 */
const alat = { muatAset, muatGrup };
const pegangan = Object.assign(globalThis.SV ?? {}, { alat, poles, klasik, siap: false });
// An error is reported, and the page is still marked ready. Whatever waits for `sudahMain`
// therefore goes on after a failed load as well.
mulaiTanjakan25(game, loop, sambungan, panggung)
  .catch(laporkan)
  .finally(() => {
    pegangan.siap = true;
    tandaiMain();
  });

/**
 * The tools are imported only on demand, so an ordinary page does not load them. The steps wait
 * for each other: a recording starts only after the demo call has finished.
 */
async function pasangAlatUji() {
  const { kirim } = sambungan;
  const { buatUji25 } = await import('./uji');
  const uji = buatUji25({ game, bus, loop, kirim, panel: nyala('panel') });
  globalThis.TN25_UJI = uji;
  Object.assign(alat, { rekam: uji.rekam, media: uji.media });
  if (nyala('panel')) (await import('./uji/panel')).pasangPanelSkenario(uji);
  if (nyala('demo'))
    await (await import('./uji/demo')).jalankanDemo({ game, input, kirim, aksiMasuk: momen.aksiMasuk });
  if (rekam) await (await import('../../tools/rekam-tanjakan25')).jalankanRekam({ game });
}
if (demo || nyala('panel')) void pasangAlatUji();

const efek = Object.entries(AKSI_TANJAKAN).map(([kind, { g, nama }]) => [
  kind,
  { g, nama: namaAksi25(kind, g) || nama },
]);
void bukaPanelUji(halaman, { game, loop, fx: game.fx, efek: Object.fromEntries(efek) });
