// The overlay of lari, jelajah, sultanbola and gerobak.
import '../bersama/bersama.css';
import './gaya/letak.css';
import './gaya/widget.css';
import './gaya/papan.css';
import './gaya/gerobak.css';
import { ambilModulUmum, modulLari } from '../../shared/roblox/umum';
import { bukaOverlay } from '../bersama/halaman';
import { aksiDemo, pilihDemo, SOROT_DEMO } from './demo';
import { buatWidgetRoblox } from './widget';

const q = new URLSearchParams(location.search);
/**
 * A missing or unknown game ends up as lari.
 */
const K = ambilModulUmum(q.get('game')) ?? modulLari;
const halaman = bukaOverlay(q, K, { unit: '--u0', panggung: 'datar' });
const widget = buatWidgetRoblox(halaman.root, { K, hanya: halaman.hanya, satuPojok: halaman.satu });
const { papanDemo, JUARA_DEMO } = pilihDemo(K.GAME, q.get('pk') === '1');
let jumlahCoba = 0;

/**
 * Runs at the start and again whenever the live ends. A spotlight that stands alone is put up
 * here; beside other widgets it comes from the repeated demo below.
 */
function tampilkanDemo() {
  widget.juara(JUARA_DEMO, true);
  if (halaman.satu) widget.sorot(SOROT_DEMO, true);
}

/** None of the demo's invented names may stay on the broadcast; its board gives way to the live's first. */
function sembunyikanDemo() {
  widget.sembunyikanJuara();
  widget.sembunyikanSorot();
  widget.kosongkanAksi();
}

/**
 * Counts up before use, so the first pop is number 1. Without a ladder it passes null on.
 */
const coba = () => widget.aksi(widget.tangga && aksiDemo(++jumlahCoba, widget.tangga));

// The ladder has to be in before the first `coba`, which picks its row from it.
widget.setTangga(K.tanggaOverlay(K.clean()));
tampilkanDemo();
coba();
widget.papan(papanDemo(0));
if (widget.W.sorot && !halaman.satu) halaman.demo(() => widget.sorot(SOROT_DEMO), 20_000, 2500);
halaman.demo(coba, 2600);
halaman.demo((detik) => widget.papan(papanDemo(detik)), 1000);

halaman.sambungkan({
  tangga: widget.setTangga,
  // The going live clears the demo, the end of it brings the demo back.
  live: (nyala) => (nyala ? sembunyikanDemo() : tampilkanDemo()),
  efek: widget.aksi,
  papan: widget.papan,
  hasil: widget.juara,
  coba,
});
