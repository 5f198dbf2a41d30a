/*
 * Builds the HTML of the HUD as one string, which buatKonteksHud writes into the root before it
 * looks up each widget's wrapper by class. A widget id picks a builder for the inner markup, and a
 * common wrapper adds the label and the handles around it. Numbers and texts in the markup are
 * starting values, and many elements stay empty or hidden until other code fills them. While this
 * runs, the context's bungkus record is still empty and its elements do not exist, so a builder
 * may use only its settings and its naming and picture methods.
 */
import { labelWidget, WIDGET_BERLEBAR, WIDGET_HUD, type WidgetHud } from '../../shared/tanjakan/widget';
import type { Tim } from '../../shared/tim';
import { grupD7 } from './digit-d7';
import { IKON_INLINE, IKON_PIALA } from './ikon';
import type { KonteksHud } from './konteks';

/** An emoji and the drawing that takes its place in skins; `gh` names the skin's own picture of it. */
const ikon = (gh: string, emoji: string, gambar: string) =>
  `<span class="ik" data-gh-ik="${gh}"><span class="ik-emoji em">${emoji}</span>${gambar}</span>`;

/**
 * Made once at load and used by both the wall and the progress widget, so a lookup has to go
 * through the element around it to tell the two copies apart.
 */
const BATA = ikon('tembok', '🧱', IKON_INLINE.bata);
const FINISH = ikon('bendera', '🏁', IKON_INLINE.finish);
const POMPA = ikon('bensin', '⛽', IKON_INLINE.pompa);

/**
 * The Tim value itself becomes the class, so renaming a team also changes the markup.
 */
const sisiAdu = (tim: Tim) => `<div class="adu-sisi ${tim}"><b class="adu-m"></b></div>`;
const timAdu = (tim: Tim) => `<span class="adu-tim ${tim}">${tim.toUpperCase()}</span>`;

const sisiPapan = (tim: Tim) =>
  `<div class="pp-sisi ${tim}"><div class="pp-kepala"><span class="pp-tim">TIM ${tim.toUpperCase()}</span><b class="pp-total"></b></div><div class="pp-daftar"></div></div>`;

const sisiTim = (tim: Tim, nama: string) =>
  `<div class="tm-sisi ${tim}"><div class="tm-kepala"><b class="tm-nama">Tim ${nama}</b><span class="tm-banyak"><b class="tm-n">0</b> pemain</span></div><div class="tm-av"></div><div class="tm-cara"></div></div>`;

/**
 * Cards are told apart by place, kiri or kanan, not by team. The automatic direction lets a
 * right-to-left sender name run its own way without turning the rest of the card.
 */
const kartuMomen = (sisi: string) =>
  `<div class="am-kartu ${sisi}"><img class="am-gift" alt="" hidden><b class="am-by" dir="auto"></b><span class="am-ket"></span></div>`;

/**
 * Both circles share one centre and radius, so the second lies exactly over the first; its full
 * length is 2π × 28, about 175.9 units. The radius leaves 4 units to the edge of the box, so a
 * stroke wider than 8 would be cut off.
 */
const CINCIN =
  '<svg viewBox="0 0 64 64" aria-hidden="true"><circle class="am-alur" cx="32" cy="32" r="28"/><circle class="am-cincin" cx="32" cy="32" r="28"/></svg>';

/**
 * The Record type makes a new widget id fail to compile until it has a builder here.
 */
const ISI: Record<WidgetHud, (k: KonteksHud) => string> = {
  win: () =>
    `<div class="h-win kp"><span class="h-win-l">WIN</span><b class="h-win-n">0</b><span class="h-win-7">${grupD7(1, 1.78)}</span></div>`,
  // The word is read once, at build time. A later change of k.tampilan does not reach this text by
  // itself.
  tembok: (k) =>
    `<div class="h-tembok kp"><div class="h-tembok-l">${BATA}<span class="h-tembok-kata">${k.kataTembok()}</span></div><div class="h-bar"><i class="h-tembok-isi"></i></div><b class="h-tembok-n">1000</b></div>`,
  // The class kendaraan matters: when this picture fails to load, the error listener on the root
  // swaps in the plain car for images that have it and no emoji of their own.
  progres: (k) =>
    `<div class="h-prog kp"><div class="h-prog-bar"><i class="h-prog-isi"></i><i class="h-prog-marka"></i><span class="h-prog-tembok">${BATA}</span><span class="h-prog-finish">${FINISH}</span><img class="h-prog-mobil kendaraan" src="${k.alamatMobil()}" alt=""></div><div class="h-prog-t"><b class="h-jarak">0</b> / <span class="h-panjang">2.000</span> m</div></div>`,
  // The two team vehicles start hidden and without an address, while the car has its picture from
  // the start. The five pips are identical, so only their order tells them apart.
  tarik: (k) =>
    `<div class="h-adu kp" data-lv="0">${sisiAdu('maju')}<div class="adu-tengah"><b class="adu-lv"></b><span class="adu-pips">${'<i class="adu-pip"></i>'.repeat(5)}</span></div>${sisiAdu('mundur')}<div class="adu-jalan">${timAdu('maju')}${timAdu('mundur')}<i class="adu-api"></i><img class="adu-img maju kendaraan" alt="" hidden><img class="adu-img mundur kendaraan" alt="" hidden><img class="adu-mobil kendaraan" src="${k.alamatMobil()}" alt=""><div class="adu-chips"></div></div><span class="adu-kuat akhir-nama maju"></span><b class="adu-ajak"></b><span class="adu-kuat akhir-nama mundur"></span></div>`,
  bensin: () =>
    `<div class="h-bensin kp"><span class="h-ikon">${POMPA}</span><span class="h-ef">E</span><div class="h-bar"><i class="h-bensin-isi"></i></div><span class="h-ef">F</span><b class="h-bensin-n">100%</b></div>`,
  laju: () =>
    '<div class="h-laju kp"><b class="h-laju-n">0</b><span class="h-laju-u">km/j</span></div><div class="h-gauge"></div>',
  ronde: () => '<div class="h-ronde kp"></div>',
  efek: () => '<div class="h-chips"></div>',
  notif: () => '<div class="h-toasts"></div>',
  tengah: () =>
    `<div class="h-tengah"></div><div class="adu-momen"><div class="am-judul">ADU KUAT!</div><div class="am-kartu-baris">${kartuMomen('kiri')}<span class="am-vs">VS</span>${kartuMomen('kanan')}</div><div class="am-jam">${CINCIN}<b class="aj-sisa"></b></div><div class="am-hasil"></div><div class="am-bonus" hidden></div></div>`,
  pahlawan: () => '<div class="ph kiri"></div>',
  penjahat: () => '<div class="ph kanan"></div>',
  splash: () => '<div class="sp-sisi kiri"></div><div class="sp-sisi kanan"></div>',
  papan: () => `<div class="h-papan kp"><div class="pp-label"></div>${sisiPapan('maju')}${sisiPapan('mundur')}</div>`,
  // The target stands here twice under different classes, since k.el returns just the first
  // element of a class. Both copies have to be set when the target changes.
  wintarget: () =>
    `<div class="h-wt kp"><div class="wt-kepala"><b>WIN</b><span>TARGET <b class="wt-t">10</b></span></div><div class="wt-angka"><b class="wt-n">0</b><span class="wt-7">${grupD7(1, 1.78)}</span><span class="wt-dari">/ <b class="wt-t2">10</b></span></div><div class="wt-bar"><i class="wt-isi"></i><span class="wt-piala">${ikon('piala', '🏆', IKON_PIALA)}</span></div><div class="wt-sisa"></div><div class="wt-gift"></div><div class="wt-pop"></div></div>`,
  tim: () =>
    `<div class="h-tim kp">${sisiTim('maju', 'Maju')}<span class="tm-vs">VS</span>${sisiTim('mundur', 'Mundur')}<div class="tm-baru"></div></div>`,
};

/**
 * The position is both a class and the value of data-pegang. These handles are in the markup in
 * every mode, not only in the editor.
 */
const SUDUT = ['tl', 'tr', 'bl', 'br'].map((p) => `<i class="w-sudut ${p}" data-pegang="${p}"></i>`).join('');
const SISI = ['l', 'r'].map((p) => `<i class="w-sisi ${p}" data-pegang="${p}"></i>`).join('');

/**
 * Two lookups depend on this wrapper: buatKonteksHud finds it by class, such as w-bensin, and
 * pasangKartu by data-w. An id such as label or sudut would clash with the classes of the parts
 * inside.
 */
function bungkus(k: KonteksHud, id: WidgetHud): string {
  const berlebar = WIDGET_BERLEBAR.some((widget) => widget === id);
  return `<div class="w w-${id}" data-w="${id}">${ISI[id](k)}<span class="w-label">${labelWidget(id, k.tampilan)}</span><span class="w-tanda"></span>${SUDUT}${berlebar ? SISI : ''}</div>`;
}

/** The pusher board lies above every other widget. */
const URUTAN_LAPIS: readonly WidgetHud[] = [...WIDGET_HUD.filter((id) => id !== 'papan'), 'papan'];

/** The markup of the whole HUD; later layers lie above earlier ones. */
export const kerangkaHud = (k: KonteksHud): string =>
  `<div class="h-adu-layar"><i class="adu-gelap"></i><i class="adu-bingkai"></i><i class="adu-kilat"></i></div>
<div class="h-zona"></div><div class="h-garis"></div>
${URUTAN_LAPIS.map((id) => bungkus(k, id)).join('')}
<div class="h-sp5"></div><div class="h-hasil"></div><div class="h-orang-lapis"></div>
<div class="h-pops"></div><div class="h-kilat"></div>
<div class="h-sentuh"><button type="button" class="h-rem" aria-label="Rem">◀ REM</button><button type="button" class="h-gas" aria-label="Gas">GAS ▶</button></div>`;
