// The overlay of menara.
import '../bersama/bersama.css';
import './menara.css';
import { GAME, NAMA, WIDGET } from '../../shared/menara/aksi';
import { tanggaOverlayM } from '../../shared/menara/gift';
import { bukaOverlay } from '../bersama/halaman';
import { HASIL_DEMO, papanDemo, sorotDemo } from './demo';
import { buatWidgetMenara } from './widget';

const q = new URLSearchParams(location.search);
const halaman = bukaOverlay(q, { GAME, NAMA, WIDGET }, { unit: '--u', panggung: 'tegak' });
const widget = buatWidgetMenara(halaman.root, halaman.hanya, halaman.satu);
let jumlahCoba = 0;

function efek(masuk: { km?: unknown } | null) {
  widget.antreSorotMn(masuk);
  widget.nyalakanBarisMn(masuk?.km);
}

/**
 * Without a ladder the count stays put and `efek` gets null, which is why it reads `km` with `?.`.
 */
const coba = () => efek(widget.tangga && sorotDemo(++jumlahCoba, widget.tangga));

/** None of the demo's invented names may stay on the broadcast, not even in a widget that stands alone. */
function sembunyikanDemo() {
  widget.kosongkanSorot();
  widget.pasangPapanMn(null);
  widget.sembunyikanPodium();
}

// The ladder goes in before the first `coba`, since a pop takes its action and gift from a row of
// it.
widget.pasangTanggaMn(tanggaOverlayM(null, (id) => `./hadiah/${id}.webp`));
widget.pasangPapanMn(papanDemo(0));
widget.tampilPodiumMn(halaman.satu ? HASIL_DEMO : null);
coba();
// A podium that stands alone is filled from the start; among other widgets it comes at six seconds
// and then every thirty.
if (!halaman.satu) halaman.demo(() => widget.tampilPodiumMn(HASIL_DEMO), 30_000, 6000);
halaman.demo(coba, 3600);
halaman.demo((detik) => widget.pasangPapanMn(papanDemo(detik)), 1000);

halaman.sambungkan({
  tangga: widget.pasangTanggaMn,
  // The end of a live needs no step here: the demo's timers kept running and draw again at their
  // next turn.
  live: (nyala) => nyala && sembunyikanDemo(),
  efek,
  papan: widget.pasangPapanMn,
  // Results are passed on outside a live too, so they are held back here.
  hasil: (hasil) => halaman.live && widget.tampilPodiumMn(hasil),
  coba,
});
