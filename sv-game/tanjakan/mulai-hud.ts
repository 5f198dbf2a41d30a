// The overlay page: the HUD alone on a clear ground. It lies over a capture of the game (`hud`), or the control app frames
// it to place the widgets (`atur`) or to show them (`pratinjau`).
import { bacaPesanInduk, kirimKeInduk, type PesanInduk } from '../runtime/jembatan';
import type { ItemPanduan } from '../shared/tanjakan/panduan';
import { WIDGET_HUD, type WidgetHud } from '../shared/tanjakan/widget';
import { BAWAAN } from './bawaan.tetap';
import { mulaiDemo } from './hud/demo';
import { buatHudBereditor } from './hud/editor';
import { pasangKartu } from './hud/kartu-pratinjau';
import { mulaiSiaran } from './hud/siaran';
import { bersihkanItemPanduan } from './item-panduan';

const q = new URLSearchParams(location.search);
/**
 * An absent or unknown mode is a preview, which takes commands by message and opens no connection.
 */
const mode = q.get('mode') === 'hud' ? 'hud' : q.get('mode') === 'atur' ? 'atur' : 'pratinjau';
const diminta = (q.get('w') ?? '').split(',');
/**
 * Filtering the known ids, not the requested ones, drops unknown names and repeats and keeps the
 * order of `WIDGET_HUD`: `w=laju,x,laju` gives just `laju`. Without `w` the list is empty.
 */
const hanya = WIDGET_HUD.filter((id) => diminta.includes(id));
const sendiri: WidgetHud | undefined = hanya.length === 1 ? hanya[0] : undefined;
const kartu = mode === 'pratinjau' && q.get('kartu') === '1' && sendiri !== undefined;

document.documentElement.classList.add('tanpa-latar');
document.querySelector('#kanvas')?.remove();
document.title = mode === 'hud' ? 'Sorvani · Overlay game' : 'Sorvani · Pratinjau overlay';

const root = document.querySelector<HTMLElement>('#hud')!;
const kirim = (pesan: PesanInduk) => kirimKeInduk(pesan);
const hud = buatHudBereditor(root, {
  mode,
  tampilan: q.get('tampilan') === '2.5d' ? '2.5d' : '3d',
  hanya,
  kartu,
  satuPojok: (mode === 'hud' || kartu) && sendiri !== undefined && sendiri !== 'splash',
  onUbah: (letak, arah, ruang) => kirim({ sv: 'tn-ubah', letak, arah, ruang }),
  onPilih: (id) => kirim({ sv: 'tn-pilih', id }),
  onInfo: (info) => kirim({ sv: 'tn-info', ...info }),
});
if (kartu) {
  pasangKartu(root, sendiri, q.get('layar') === 'tegak' ? 'tegak' : 'datar', (w, h) =>
    kirim({ sv: 'tn-ukuran', w, h }),
  );
}

let items: readonly ItemPanduan[] = BAWAAN.panduan;
hud.setOverlay({}, items);

/**
 * Replaced below once a broadcast is set up. The demo asks through its own arrow function, so it
 * sees the replacement; passing `tersiar` itself would leave it with this first one.
 */
let tersiar = () => false;
const demo = mulaiDemo({ hud, items: () => items, jalan: () => !tersiar(), gift: mode !== 'atur' });

/**
 * Messages are untyped: text, NaN and infinity count as 0, so a bad `dx` moves nothing.
 */
const bilangan = (nilai: unknown) => (typeof nilai === 'number' && Number.isFinite(nilai) ? nilai : 0);

/** What the control app asks of the editor and the preview. */
const PERINTAH: Readonly<Record<string, (pesan: Record<string, unknown>) => void>> = {
  'tn-overlay'(pesan) {
    // Comes first, so that the overlay below is set with the new items. A list that the cleaner
    // gives no result for leaves the old one in place.
    items = bersihkanItemPanduan(pesan.items) ?? items;
    if (pesan.overlay != null) hud.setOverlay(pesan.overlay, items);
    if (pesan.pilih != null) hud.setPilih(String(pesan.pilih));
    if (pesan.zona != null) hud.setZona(Boolean(pesan.zona));
    if (pesan.magnet != null) hud.setMagnet(Boolean(pesan.magnet));
  },
  'tn-rapikan': () => kirim({ sv: 'tn-rapi', n: hud.rapikan() }),
  'tn-geser': ({ dx, dy }) => hud.geser(bilangan(dx), bilangan(dy)),
  'tn-jangkar': ({ pos }) => hud.jangkar(String(pos ?? '')),
  'tn-coba': ({ n }) => demo.cobaGift(bilangan(n) || 3),
};

const token = q.get('t') ?? '';
if (mode !== 'hud') {
  addEventListener('message', (kejadian) => {
    const pesan = bacaPesanInduk(kejadian);
    const sv = String(pesan?.sv);
    // The name comes from the message, so inherited ones such as `toString` must not be found as
    // commands.
    if (pesan && Object.hasOwn(PERINTAH, sv)) PERINTAH[sv](pesan);
  });
  // Sent after the listener is in place, so that a parent that answers at once is heard.
  kirim({ sv: 'tn-siap' });
} else if (token) {
  // Reached in `hud` mode with a token; without one `tersiar` stays false and the demo runs on.
  const siaran = mulaiSiaran({
    hud,
    srv: q.get('srv') || location.origin,
    token,
    onItems(baru) {
      items = baru;
    },
    onBerhenti: demo.tampilkanRonde,
  });
  tersiar = siaran.hidup;
}
