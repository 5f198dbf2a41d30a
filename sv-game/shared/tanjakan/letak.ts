/*
 * Holds the default places of the HUD widgets for each view and orientation, and decides which
 * place applies. A lookup first tries the streamer's overlay under the key that `kunciLetak` gives
 * for the view, then the view's own table, and last the 3D table. The 2D and 2.5D views share one
 * stored layout but have separate defaults, so a widget placed by hand stands alike in both, while
 * an untouched one may differ.
 */
import { ambilMilik } from '../bersih/saring';
import type { ArahHud, LetakBawaan, LetakWidget, PetaLetak, TampilanTanjakan, WidgetHud } from './widget';

/**
 * A missing or zero `w` leaves the key out altogether, so an entry without its own width has just
 * x, y and s.
 */
export const letak = (x: number, y: number, s = 1, w?: number): LetakWidget => (w ? { x, y, s, w } : { x, y, s });

/** Default positions in the 3D view. */
export const LETAK_BAWAAN_3D: LetakBawaan = Object.freeze({
  tegak: {
    win: letak(0.022, 0.095),
    tembok: letak(0.19, 0.095),
    progres: letak(0.022, 0.165),
    bensin: letak(0.022, 0.228),
    laju: letak(0.76, 0.226),
    tarik: letak(0.022, 0.235, 0.85),
    ronde: letak(0.022, 0.312),
    efek: letak(0.3, 0.312),
    notif: letak(0.275, 0.345, 0.9),
    tengah: letak(0.15, 0.42),
    pahlawan: letak(0.015, 0.345, 0.8),
    penjahat: letak(0.6, 0.345, 0.8),
    splash: letak(0, 0.43, 0.8),
    papan: letak(0.022, 0.235, 0.85),
    wintarget: letak(0.27, 0.27, 0.9),
    tim: letak(0.06, 0.6, 0.85),
  },
  datar: {
    win: letak(0.012, 0.11),
    tembok: letak(0.575, 0.11),
    progres: letak(0.105, 0.11),
    bensin: letak(0.42, 0.875),
    laju: letak(0.77, 0.11),
    tarik: letak(0.32, 0.2, 0.7),
    ronde: letak(0.16, 0.22),
    efek: letak(0.16, 0.3),
    notif: letak(0.57, 0.3, 0.9),
    tengah: letak(0.303, 0.3),
    pahlawan: letak(0.008, 0.25, 0.7),
    penjahat: letak(0.8, 0.25, 0.7),
    splash: letak(0, 0.32, 0.7),
    papan: letak(0.32, 0.2, 0.7),
    wintarget: letak(0.42, 0.6, 0.8),
    tim: letak(0.55, 0.7, 0.75),
  },
});

/**
 * The 2D table spreads these entries, so a change here also moves the widgets it doesn't override:
 * `notif` when upright, and `ronde`, `efek`, `tarik`, `papan`, `tim`, `splash` and `notif` when
 * `datar`. The freeze covers only the outer object, and inherited entries are the same objects in
 * both tables, so writing to one in place would change both views.
 */
export const LETAK_BAWAAN_25D: LetakBawaan = Object.freeze({
  tegak: {
    win: letak(0.015, 0.095),
    // The right end of this line is left to the phone's live button.
    tembok: letak(0.159, 0.095, 1, 33),
    laju: letak(0.492, 0.095, 0.6),
    wintarget: letak(0.64, 0.095, 0.75),
    progres: letak(0.015, 0.171, 0.8, 55),
    bensin: letak(0.015, 0.225, 1, 44),
    ronde: letak(0.495, 0.212),
    efek: letak(0.765, 0.215, 0.5),
    tengah: letak(0.022, 0.27, 0.53),
    tarik: letak(0.022, 0.278, 0.55, 74),
    papan: letak(0.022, 0.278, 0.55, 74),
    tim: letak(0.022, 0.278, 0.45),
    pahlawan: letak(0.015, 0.4, 0.55),
    penjahat: letak(0.78, 0.775, 0.55),
    splash: letak(0, 0.772, 0.45),
    notif: letak(0.4, 0.645, 0.85),
  },
  datar: {
    win: letak(0.012, 0.11),
    tembok: letak(0.012, 0.225, 1, 34),
    laju: letak(0.87, 0.11, 0.8),
    wintarget: letak(0.7, 0.74, 0.8),
    progres: letak(0.095, 0.11, 1, 62),
    bensin: letak(0.012, 0.345, 1, 34),
    ronde: letak(0.22, 0.215),
    efek: letak(0.22, 0.27, 0.9, 40),
    // Beside the gift panel, which it would cover at every start.
    tengah: letak(0.095, 0.415, 0.45),
    tarik: letak(0.012, 0.215, 0.55, 80),
    papan: letak(0.012, 0.215, 0.55, 80),
    tim: letak(0.73, 0.76, 0.6),
    pahlawan: letak(0.008, 0.415, 0.62),
    penjahat: letak(0.86, 0.34, 0.62),
    splash: letak(0, 0.81, 0.35),
    notif: letak(0.22, 0.33, 0.85),
  },
});

/** The 2D view stands as the 2.5D view does, but for these widgets. */
const LETAK_BAWAAN_2D: LetakBawaan = Object.freeze({
  tegak: {
    ...LETAK_BAWAAN_25D.tegak,
    win: letak(0.43, 0.095),
    tembok: letak(0.727, 0.095, 1, 24.5),
    wintarget: letak(0.43, 0.095),
    progres: letak(0.035, 0.095, 1, 37),
    bensin: letak(0.19, 0.18, 1, 11),
    laju: letak(0.04, 0.17),
    ronde: letak(0.33, 0.18),
    efek: letak(0.3, 0.355, 0.9, 44),
    tengah: letak(0.4, 0.29, 0.53),
    tarik: letak(0.295, 0.295, 0.55, 74),
    papan: letak(0.295, 0.295, 0.55, 74),
    tim: letak(0.295, 0.295, 0.45),
    pahlawan: letak(0.015, 0.268, 0.5),
    penjahat: letak(0.82, 0.268, 0.5),
    splash: letak(0, 0.775, 0.45),
  },
  datar: {
    ...LETAK_BAWAAN_25D.datar,
    win: letak(0.47, 0.1),
    tembok: letak(0.64, 0.1, 1, 24.5),
    wintarget: letak(0.47, 0.1),
    progres: letak(0.24, 0.1, 1, 37),
    bensin: letak(0.16, 0.065, 1, 11),
    laju: letak(0.08, 0.05),
    tengah: letak(0.014, 0.415, 0.45),
    pahlawan: letak(0.008, 0.24, 0.42),
    penjahat: letak(0.92, 0.24, 0.42),
  },
});

/**
 * The 3D view has no entry on purpose: a view that isn't found here falls back to
 * `LETAK_BAWAAN_3D` in the lookup below.
 */
const LETAK_TAMPILAN: Readonly<Record<string, LetakBawaan>> = { '2d': LETAK_BAWAAN_2D, '2.5d': LETAK_BAWAAN_25D };

/** The overlay's layout for a view: the two canvas views share one. */
export const kunciLetak = (tampilan?: string): 'letak' | 'letak25' =>
  tampilan === '2.5d' || tampilan === '2d' ? 'letak25' : 'letak';

/** Where a widget stands: where the streamer put it, else the view's default. */
export function ambilLetakWidget(
  overlay: Partial<Record<'letak' | 'letak25', PetaLetak>> | null | undefined,
  arah: string,
  widget: WidgetHud,
  tampilan: TampilanTanjakan = '3d',
): Readonly<LetakWidget> {
  // Any text but "datar" counts as upright, so the default tables are always indexed with an
  // orientation they have.
  const orientasi: ArahHud = arah === 'datar' ? 'datar' : 'tegak';
  // A stored entry is taken whole and not merged with the default, so one that held only x would
  // come back without y; the overlay has to be cleaned beforehand. For an untouched upright `win`,
  // "2d" gives x 0.43 and "2.5d" gives 0.015, though both look under `letak25` first.
  return (
    overlay?.[kunciLetak(tampilan)]?.[orientasi]?.[widget] ??
    (ambilMilik(LETAK_TAMPILAN, tampilan) ?? LETAK_BAWAAN_3D)[orientasi][widget]
  );
}
