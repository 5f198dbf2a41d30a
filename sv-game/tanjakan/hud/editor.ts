/*
 * Lets the user move and scale HUD widgets by hand. A press selects a widget and records its
 * starting state, moves turn the pointer's distance from that start into a new position or size,
 * and the release reports the outcome. Results are written into the overlay of the shared context
 * and then put on screen by the placement callback, so a box is measured only after both steps.
 * Positions and boxes are shares of the screen from 0 to 1, while pointer distances are px.
 */
import { bulatkan, jepit } from '../../shared/bersih/saring';
import { kunciLetak, LEBAR_BAWAAN_WIDGET, labelWidget, WIDGET_HUD, type WidgetHud } from '../../shared/tanjakan/bawaan';
import type { ArahLayar, EditorHud, HudTanjakan, KotakBidang, LetakWidget, OpsiHud } from '../tipe';
import { buatHudTanjakan } from '.';
import { amankanTeksHud, ZONA_AMAN_LIVE } from './ikon';
import type { KonteksHud } from './konteks';
import { letakKini } from './letak';
import { dalamLayar, tempelkan } from './magnet';
import { susunUlang, zonaPenutup } from './rapikan';

const SKALA = [0.4, 2.5] as const;
const LEBAR = [8, 200] as const;
/**
 * Gap that the anchors leave to the screen edge, as a share of the screen.
 */
const TEPI = 0.02;
/**
 * A wheel has no release, so a change of size counts as finished once this long passes without
 * another notch.
 */
const JEDA_RODA_MS = 250;
const LAMA_LABEL_MS = 1600;

const PANAH: Readonly<Record<string, readonly [number, number]>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/**
 * Snapshot taken at the press. Moves compute from it and not from the move before, so rounding and
 * clamping do not add up and pulling back restores the widget.
 */
interface Seret {
  id: WidgetHud;
  arah: ArahLayar;
  jenis: 'geser' | 'sudut' | 'sisi';
  /** The handle: "tl", "tr", "bl", "br", "l", "r", or "" for the body. */
  pegang: string;
  /** Where the pointer, the widget's position, box and size in px were at the start. */
  titik: { x: number; y: number };
  letak: LetakWidget;
  kotak: KotakBidang;
  /**
   * In px, where kotak has shares of the screen; at least 10 each, so that ubahUkuran can divide
   * by the width.
   */
  ukuran: { w: number; h: number };
  /** Width in units. */
  lebar: number;
}

/**
 * One decimal in Indonesian notation: 0.1234 is rounded to 12.3 and reads "12,3%".
 */
const persenId = (bagian: number) => `${(Math.round(bagian * 1000) / 10).toLocaleString('id-ID')}%`;

/** The layout editor: select, drag, scale, anchor and tidy the widgets. `terapkan` places them again. */
function buatEditor(k: KonteksHud, terapkan: () => void): EditorHud & { laporZona(): void } {
  const { root, bungkus, opsi } = k;
  const lapisZona = k.el('h-zona');
  const lapisGaris = k.el('h-garis');
  let pilih: WidgetHud | '' = '';
  let zonaOn = false;
  let magnet = true;
  let seret: Seret | null = null;
  let jamRoda: ReturnType<typeof setTimeout> | undefined;
  let jamLabel: ReturnType<typeof setTimeout> | undefined;

  // Turns an unchecked value, such as a data attribute, into a known widget id; anything else,
  // undefined included, becomes '' for none.
  const keId = (id: unknown): WidgetHud | '' => WIDGET_HUD.find((widget) => widget === id) ?? '';
  const mati = (id: WidgetHud) => bungkus[id].classList.contains('mati');
  // Read back after tulisLetak, so that reports carry the clamped and rounded numbers.
  const tersimpan = (arah: ArahLayar, id: WidgetHud) => k.overlay[kunciLetak(k.tampilan)][arah][id];

  // An unknown id clears the selection. onPilih is left to tekan, so a selection made through this
  // method is not reported.
  function setPilih(id: string) {
    pilih = keId(id);
    for (const widget of WIDGET_HUD) bungkus[widget].classList.toggle('dipilih', widget === pilih);
  }

  // Stores a whole placement, not just the change: the untouched fields are taken from letakKini.
  // Three decimals are as fine as the smallest arrow key step, so a nudge survives the rounding. A
  // w that is absent or 0 is left out of the entry.
  function tulisLetak(arah: ArahLayar, id: WidgetHud, ubahan: Partial<LetakWidget>) {
    const letak: LetakWidget = { ...letakKini(k, arah, id), ...ubahan };
    k.overlay[kunciLetak(k.tampilan)][arah][id] = {
      x: bulatkan(jepit(letak.x, 0, 1), 3),
      y: bulatkan(jepit(letak.y, 0, 1), 3),
      s: bulatkan(jepit(letak.s, ...SKALA), 2),
      ...(letak.w && { w: bulatkan(jepit(letak.w, ...LEBAR), 1) }),
    };
  }

  // Needs the entries to be written first. gerak does not call it, so a drag is reported once, at
  // its end.
  function lapor(arah: ArahLayar, ids: readonly WidgetHud[]) {
    const ubahan = Object.fromEntries(ids.map((id) => [id, tersimpan(arah, id)]));
    opsi.onUbah?.(ubahan, arah, kunciLetak(k.tampilan));
  }

  /** Shows a change in the widget's label for a moment. */
  function tulisLabel(id: WidgetHud, tambahan: string) {
    const nama = labelWidget(id, k.tampilan);
    const el = bungkus[id].querySelector('.w-label')!;
    el.textContent = nama + tambahan;
    // One timer serves all labels and its callback restores each of them, so cancelling it leaves
    // no older label stuck with its addition.
    clearTimeout(jamLabel);
    jamLabel = setTimeout(() => {
      for (const widget of WIDGET_HUD) {
        bungkus[widget].querySelector('.w-label')!.textContent = labelWidget(widget, k.tampilan);
      }
    }, LAMA_LABEL_MS);
  }
  function labelLetak(id: WidgetHud) {
    const { x, y } = k.kotak(bungkus[id]);
    tulisLabel(id, ` · X ${persenId(x)} · Y ${persenId(y)}`);
  }

  function garisBantu(x: number | null, y: number | null) {
    const tegak = x === null ? '' : `<i class="gv" style="left:${x * 100}%"></i>`;
    lapisGaris.innerHTML = y === null ? tegak : `${tegak}<i class="gh" style="top:${y * 100}%"></i>`;
  }

  // Converts px to shares: 100 px on a root 1000 px wide move x from 0.3 to 0.4. With bebas, which
  // gerak takes from the Alt key, the magnet is passed over for that move.
  function geserKe(tarik: Seret, dx: number, dy: number, bebas: boolean) {
    const { id, kotak } = tarik;
    const W = root.clientWidth;
    const H = root.clientHeight;
    let x = dalamLayar(kotak.x + dx / W, kotak.w);
    let y = dalamLayar(kotak.y + dy / H, kotak.h);
    if (magnet && !bebas) {
      // The dragged widget is left out, or it would be drawn to its own box.
      const lain = WIDGET_HUD.filter((widget) => widget !== id && !mati(widget)).map((w) => k.kotak(bungkus[w]));
      const hasil = tempelkan({ ...kotak, x, y }, lain, W, H);
      // Clamped again, so that the box stays on screen whatever it was snapped to.
      x = dalamLayar(hasil.x, kotak.w);
      y = dalamLayar(hasil.y, kotak.h);
      garisBantu(hasil.garisX, hasil.garisY);
    } else garisBantu(null, null);
    return { x, y };
  }

  /** The new position of a widget whose handle moved by (dx, dy); the opposite corner or side stays. */
  function ubahUkuran({ jenis, pegang, letak, kotak, ukuran, lebar }: Seret, dx: number): Partial<LetakWidget> {
    // A left handle enlarges by moving left, hence the sign: 200 px pulled by -100 give a factor
    // of 1.5. The vertical distance plays no part, as corners scale both sides alike.
    const kiri = pegang.includes('l');
    const kali = (ukuran.w + (kiri ? -dx : dx)) / ukuran.w;
    const sudut = jenis === 'sudut';
    const s = jepit(letak.s * kali, ...SKALA);
    const w = jepit(lebar * kali, ...LEBAR);
    // The factor left after clamping. From scale 2, a pull of 1.5 stops at 2.5, so r is 1.25;
    // using kali for the shift would push the widget along after it stopped growing.
    const r = sudut ? s / letak.s : w / lebar;
    // Shifts x by the growth to hold the right edge: 200 px growing to 300 on a root of 1000 px
    // lower x by 0.1.
    const x = kiri ? kotak.x + (ukuran.w - ukuran.w * r) / root.clientWidth : kotak.x;
    if (!sudut) return { x, w };
    const y = pegang.startsWith('t') ? kotak.y + (ukuran.h - ukuran.h * r) / root.clientHeight : kotak.y;
    return { x, y, s };
  }

  function tekan(e: PointerEvent) {
    const sasaran = e.target as HTMLElement;
    const id = keId(sasaran.closest<HTMLElement>('.w')?.dataset.w);
    // A press beside the widgets, or on one that is off, clears the selection and starts no drag.
    if (!id || mati(id)) {
      setPilih('');
      opsi.onPilih?.('');
      return;
    }
    e.preventDefault();
    // Such a press gives a frame no focus of its own, and the arrow keys would go on to the page around it.
    focus();
    setPilih(id);
    opsi.onPilih?.(id);
    const arah = k.arah();
    const el = bungkus[id];
    const pegang = sasaran.dataset.pegang ?? '';
    const letak = { ...letakKini(k, arah, id) };
    // The length of the handle's name tells the kind of drag: none moves the body, two letters are
    // a corner and one is a side.
    seret = {
      id,
      arah,
      jenis: pegang === '' ? 'geser' : pegang.length === 2 ? 'sudut' : 'sisi',
      pegang,
      titik: { x: e.pageX, y: e.pageY },
      letak,
      kotak: k.kotak(el),
      ukuran: { w: Math.max(10, el.offsetWidth), h: Math.max(10, el.offsetHeight) },
      lebar: letak.w ?? LEBAR_BAWAAN_WIDGET[arah][id] ?? 0,
    };
    el.classList.add('geser');
    // With the pointer captured, moves and the release still reach root when the pointer leaves
    // it.
    root.setPointerCapture(e.pointerId);
  }

  function gerak(e: PointerEvent) {
    if (!seret) return;
    const { id, arah, jenis, letak, lebar } = seret;
    const dx = e.pageX - seret.titik.x;
    const baru = jenis === 'geser' ? geserKe(seret, dx, e.pageY - seret.titik.y, e.altKey) : ubahUkuran(seret, dx);
    tulisLetak(arah, id, baru);
    terapkan();
    if (jenis === 'geser') labelLetak(id);
    else if ('s' in baru) tulisLabel(id, ` · ukuran ${Math.round((baru.s ?? letak.s) * 100)}%`);
    else tulisLabel(id, ` · lebar ${Math.round(((baru as LetakWidget).w! / lebar) * 100)}%`);
  }

  // Also runs on pointercancel, so a cancelled drag keeps its last position and is reported like a
  // finished one.
  function lepas() {
    if (!seret) return;
    const { id, arah } = seret;
    bungkus[id].classList.remove('geser');
    seret = null;
    garisBantu(null, null);
    lapor(arah, [id]);
  }

  function roda(e: WheelEvent) {
    const id = keId((e.target as HTMLElement).closest<HTMLElement>('.w')?.dataset.w);
    // Over anything but the selected widget the event is left alone, so the page can scroll.
    if (!id || id !== pilih) return;
    e.preventDefault();
    const arah = k.arah();
    const { s } = letakKini(k, arah, id);
    // Steps build on the stored, rounded scale: turning down takes 1 to 0.95 and then to 0.9.
    const baru = bulatkan(jepit(e.deltaY < 0 ? s * 1.05 : s / 1.05, ...SKALA), 2);
    tulisLetak(arah, id, { s: baru });
    terapkan();
    tulisLabel(id, ` · ukuran ${Math.round(baru * 100)}%`);
    clearTimeout(jamRoda);
    jamRoda = setTimeout(() => lapor(arah, [id]), JEDA_RODA_MS);
  }

  function geser(dx: number, dy: number) {
    if (!pilih || mati(pilih)) return;
    const { x, y, w, h } = k.kotak(bungkus[pilih]);
    const arah = k.arah();
    tulisLetak(arah, pilih, { x: dalamLayar(x + dx, w), y: dalamLayar(y + dy, h) });
    terapkan();
    labelLetak(pilih);
    lapor(arah, [pilih]);
  }

  // Takes a row letter and then a column letter, "br" for bottom right, and ignores other strings.
  // It works out the distance to the target and leaves moving and reporting to geser.
  function jangkar(posisi: string) {
    if (!pilih || mati(pilih) || !/^[tmb][lcr]$/.test(posisi)) return;
    const { x, y, w, h } = k.kotak(bungkus[pilih]);
    const ke = (huruf: string, panjang: number) => {
      if (huruf === 't' || huruf === 'l') return TEPI;
      // A length of 0.3 starts at 0.35 when centred and at 0.68 at the far side. A box too long
      // for the screen starts at 0.
      return Math.max(0, huruf === 'm' || huruf === 'c' ? (1 - panjang) / 2 : 1 - panjang - TEPI);
    };
    geser(ke(posisi[1], w) - x, ke(posisi[0], h) - y);
  }

  function laporZona() {
    if (k.mode !== 'atur') return;
    const arah = k.arah();
    const zona = ZONA_AMAN_LIVE[arah];
    lapisZona.innerHTML = zona
      .map(
        ([, label, x, y, w, h]) =>
          `<div style="left:${x}%;top:${y}%;width:${w}%;height:${h}%">${amankanTeksHud(label)}</div>`,
      )
      .join('');
    const kotak: Record<string, KotakBidang> = {};
    const bentrok: Record<string, string> = {};
    for (const id of WIDGET_HUD) {
      kotak[id] = k.kotak(bungkus[id]);
      // Undefined while the zones are off, which also wipes marks from an earlier run.
      const penutup = zonaOn && !mati(id) ? zonaPenutup(kotak[id], zona) : undefined;
      if (penutup) bentrok[id] = penutup[1];
      bungkus[id].classList.toggle('bentrok', penutup !== undefined);
      bungkus[id].querySelector('.w-tanda')!.textContent = penutup ? `Tertutup ${penutup[1].toLowerCase()}` : '';
    }
    opsi.onInfo?.({ arah, kotak, bentrok });
  }

  if (k.mode === 'atur') {
    root.addEventListener('pointerdown', tekan);
    root.addEventListener('pointermove', gerak);
    root.addEventListener('pointerup', lepas);
    root.addEventListener('pointercancel', lepas);
    // Not passive, because roda calls preventDefault.
    root.addEventListener('wheel', roda, { passive: false });
    addEventListener('keydown', (e) => {
      const panah = PANAH[e.key];
      if (!panah || !pilih) return;
      e.preventDefault();
      const langkah = e.shiftKey ? 0.01 : 0.001;
      geser(langkah * panah[0], langkah * panah[1]);
    });
  }

  return {
    setPilih,
    setZona(aktif) {
      zonaOn = Boolean(aktif);
      root.classList.toggle('zona', zonaOn);
      laporZona();
    },
    setMagnet(aktif) {
      // Anything but false turns it on, undefined included.
      magnet = aktif !== false;
    },
    geser,
    jangkar,
    // Writes all new positions before placing once, so the user's page gets a single report.
    // Returns how many widgets moved; with 0 nothing is written or reported.
    rapikan() {
      const arah = k.arah();
      const kotak = new Map(WIDGET_HUD.filter((id) => !mati(id)).map((id) => [id as string, k.kotak(bungkus[id])]));
      const pindah = susunUlang(kotak, ZONA_AMAN_LIVE[arah]);
      const ids = WIDGET_HUD.filter((id) => pindah.has(id));
      if (ids.length === 0) return 0;
      for (const id of ids) {
        const { x, y } = pindah.get(id)!;
        tulisLetak(arah, id, { x, y });
      }
      terapkan();
      lapor(arah, ids);
      return ids.length;
    },
    laporZona,
  };
}

export type HudBereditor = HudTanjakan & EditorHud;

/** The HUD with its layout editor, which the game's page has no use for. */
export function buatHudBereditor(root: HTMLElement, opsi: OpsiHud = {}): HudBereditor {
  // Set by the callback, which has to run before buatHudTanjakan returns: Object.assign copies the
  // methods at that moment and would add none from undefined.
  let editor: ReturnType<typeof buatEditor> | undefined;
  const hud = buatHudTanjakan(root, null, opsi, (k, terapkan) => {
    editor = buatEditor(k, terapkan);
    return editor.laporZona;
  });
  return Object.assign(hud, editor);
}
