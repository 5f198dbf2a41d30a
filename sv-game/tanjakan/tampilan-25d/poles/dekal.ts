// The lettering and marks on the tanker, the cooperative's pickup, the sound truck and the host's van.
import { ingat } from '../../../runtime/kanvas/hafalan';
import { type Ctx, jalurLingkaran } from '../../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../../runtime/kanvas/permukaan';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { VARIAN_HOST } from '../../hud/ikon';
import { ambilBidang, gambarTeksPanel, isiBergaris, type PoseSprite, urlAset } from '../../kanvas';
import { IKON_MOBIL_POLES, LOGO_KOPDES } from '../../kanvas/seni/zona';
import type { VarianHost } from '../klasik/host';
import { buatLogo, irisLebar, irisTinggi, type Panel, tempelGambarPanel } from '../t2/panel';

/**
 * One mark on one named panel of a sprite. An entry with `gambar` is drawn as a picture and any
 * `teks` it had would be ignored; without `gambar` the text is drawn and the whole entry is handed
 * over as the text's options. `iris` narrows the panel before drawing.
 */
interface Dekal {
  panel: string;
  iris?(panel: Panel): Panel;
  isi: number;
  teks?: string;
  warna?: string;
  gambar?(): CanvasImageSource | null;
}

const MERAH = '#D7262B';
const BIRU = '#1E2A5A';
const EMAS = '#C9962A';

let lambang: HTMLCanvasElement | undefined;

/** The fuel company's mark: a golden drop on a red disc. */
function ambilLambang() {
  // Callers share this one canvas, so painting on the returned canvas would change the mark
  // wherever it is shown.
  if (lambang) return lambang;
  const ctx = buatPermukaan(100, 100);
  jalurLingkaran(ctx, 50, 50, 46);
  isiBergaris(ctx, MERAH, 6, '#FFFFFF');
  ctx.beginPath();
  ctx.moveTo(50, 15);
  // The arc runs from -30° through the bottom to 210°, around (50, 59) with radius 22. The path is
  // joined to the tip at (50, 15) by a straight line to the arc's start at about (69, 48), and the
  // fill closes the other flank from about (31, 48).
  ctx.arc(50, 59, 22, -Math.PI / 6, (7 * Math.PI) / 6);
  isiBergaris(ctx, WARNA_TIM.emas, 0);
  lambang = ctx.canvas;
  return lambang;
}

export const logoKopdes = buatLogo(() => urlAset(LOGO_KOPDES));

/**
 * Keyed by sprite id; marks of one sprite are painted in list order, later ones on top. Where two
 * marks share a panel, their slices divide it: on the tank the disc takes 0 to 0.3 and the name
 * 0.3 to 1.
 */
const DEKAL: Readonly<Record<string, readonly Dekal[]>> = {
  'poles.t2.tangkiraya': [
    { panel: 'panelTangki', iris: (p) => irisLebar(p, 0, 0.3), gambar: ambilLambang, isi: 0.85 },
    { panel: 'panelTangki', iris: (p) => irisLebar(p, 0.3, 1), teks: 'TETES JAYA', warna: MERAH, isi: 0.92 },
    { panel: 'panelPintu', gambar: ambilLambang, isi: 0.8 },
  ],
  'poles.t2.kopdes': [
    { panel: 'panelBak', gambar: logoKopdes, isi: 0.95 },
    { panel: 'panelPintu', teks: 'KOPDES\nLERENG ASRI', warna: MERAH, isi: 0.95 },
  ],
  'poles.t2.horeg': [{ panel: 'spanduk', teks: 'SOUND HOREG', warna: WARNA_TIM.emas, isi: 0.92 }],
  'poles.t2.mbg': [
    { panel: 'panelSamping', iris: (p) => irisTinggi(p, 0.02, 0.64), teks: 'DAPUR\nLERENG', warna: BIRU, isi: 0.96 },
    { panel: 'panelSamping', iris: (p) => irisTinggi(p, 0.62, 0.98), teks: 'MOBIL BERGIZI', warna: EMAS, isi: 0.92 },
    { panel: 'panelBelakang', teks: 'MBG', warna: BIRU, isi: 0.9 },
  ],
};

/**
 * Resolves a sprite's marks to areas from its id alone, so nothing that changes between frames
 * belongs in here. A mark whose panel is not found is dropped. `gambar` is carried along uncalled,
 * and so a picture that is still null can appear at a later draw.
 */
const dekalSprite = ingat((id: string) =>
  (DEKAL[id] ?? []).flatMap((dekal) => {
    const panel = ambilBidang(id, dekal.panel);
    return panel ? { ...dekal, bidang: dekal.iris?.(panel) ?? panel } : [];
  }),
);

/** In the vehicle's own frame. */
function gambarDekalPanel(ctx: Ctx, pose: PoseSprite) {
  for (const dekal of dekalSprite(pose.id)) {
    if (dekal.gambar) tempelGambarPanel(ctx, dekal.gambar(), dekal.bidang, pose, dekal.isi);
    else gambarTeksPanel(ctx, dekal.teks, dekal.bidang, pose.ax, pose.ay, pose.s, dekal);
  }
}

/**
 * Moves to the pose's position and turns by its angle, because gambarDekalPanel draws in the
 * vehicle's own frame. A sprite without marks returns before the canvas state is touched.
 */
export function gambarDekalKendaraan(ctx: Ctx, pose: PoseSprite): void {
  if (!DEKAL[pose.id]) return;
  ctx.save();
  ctx.translate(pose.X, pose.Y);
  ctx.rotate(pose.th);
  gambarDekalPanel(ctx, pose);
  ctx.restore();
}

/**
 * `hias` is gambarDekalPanel and not gambarDekalKendaraan, so no move or turn is added here: the
 * caller must already be in the van's own frame, or the lettering would be placed twice.
 */
export const VAN_POLES: VarianHost = {
  bingkai: 'poles.t2.mbg',
  stiker: [],
  velg: VARIAN_HOST.mbg.velg,
  hias: gambarDekalPanel,
};

const IKON_KLASIK = 'tanjakan25/ikon/mobil-mbg.webp';
const IKON_POLES = `tanjakan25/${IKON_MOBIL_POLES}`;

/** Shows the polished van in the page HUD's pictures too, or the classic one again. */
export function gantiIkonMbg(on: boolean): void {
  // The pair is turned round for the way back, so one replace serves both directions.
  const [dari, ke] = on ? [IKON_KLASIK, IKON_POLES] : [IKON_POLES, IKON_KLASIK];
  // Switching on finds pictures by the end of their address, so those already swapped no longer
  // match and repeated calls leave them alone. Switching off goes by the mark set below, so a
  // picture that used the polished icon by itself is not touched.
  const pemilih = on ? `img[src$="${dari}"]` : 'img[data-tp-ikon]';
  for (const img of globalThis.document?.querySelectorAll<HTMLImageElement>(pemilih) ?? []) {
    // Only the matching piece of the address changes; whatever stands before it is kept.
    img.src = img.src.replace(dari, ke);
    if (on) img.dataset.tpIkon = '1';
    else delete img.dataset.tpIkon;
  }
}
