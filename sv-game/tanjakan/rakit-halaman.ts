// The steps that the entries of the three views have in common. Each entry calls them in its own order.
import { buatBusGift } from '../runtime/bus-gift';
import { ambilElemen, bacaHalaman, buatLoopHalaman, type LoopHalaman } from '../runtime/halaman';
import { buatInput } from '../runtime/input';
import type { BahanPanel } from '../runtime/panel-uji';
import { saatGestur } from '../shared/suara/gestur';
import type { OverlayTanjakan } from '../shared/tanjakan/setelan';
import { AKSI_TANJAKAN, GOLONGAN_AKSI } from '../shared/tanjakan/tabel';
import { BAWAAN } from './bawaan.tetap';
import { type BungkusHud, bungkusHud } from './bungkus-hud';
import { buatHudTanjakan } from './hud';
import { EMOJI_AKSI } from './hud/ikon';
import type { HudTanjakan, IntiTanjakan, OpsiHud } from './tipe';

export type HalamanTanjakan = ReturnType<typeof bukaHalamanTanjakan>;

/** The first step: reads the address, names the page and gives its root the view's classes. */
export function bukaHalamanTanjakan(...kelas: string[]) {
  const info = bacaHalaman('tanjakan', { judul: 'Lereng Berani', alat: 'selalu' });
  const { q } = info;
  document.documentElement.classList.add(...kelas);
  return {
    info,
    q,
    elemen: ambilElemen(),
    input: buatInput(),
    bus: buatBusGift(),
    /** Number of the first round; 0 leaves it to the core. */
    tema: Math.floor(Number(q.get('tema'))) || 0,
    /** The host car until the rules come. */
    mobil: q.get('mobil') || BAWAAN.mobil,
  };
}

export interface SisipanOverlay {
  /** May put another overlay in the place of the one that came, which is not cleaned yet. */
  sebelum?(overlay: unknown): unknown;
  /** Gets it as the HUD has cleaned it. */
  sesudah?(overlay: OverlayTanjakan): void;
}

/** Lets a view see every overlay that the HUD gets from now on. */
export function sisipOverlay(hudAsli: HudTanjakan, { sebelum, sesudah }: SisipanOverlay): void {
  const { setOverlay } = hudAsli;
  hudAsli.setOverlay = (overlay, items) => {
    setOverlay(sebelum ? sebelum(overlay) : overlay, items);
    sesudah?.(hudAsli.overlay);
  };
}

/** The page HUD with the built-in overlay, which `sisipan` sees too. */
export function rakitHud(halaman: HalamanTanjakan, opsi: OpsiHud = {}, sisipan?: SisipanOverlay): BungkusHud {
  const { elemen, input } = halaman;
  const hudAsli = buatHudTanjakan(elemen.hud, input, { mode: 'game', ...opsi });
  if (sisipan) sisipOverlay(hudAsli, sisipan);
  hudAsli.setOverlay({}, BAWAAN.panduan);
  return bungkusHud(hudAsli);
}

/** The view's sound, woken by every gesture; null on a silent page. */
export function pasangSuara<T extends { siap(): unknown; sumber(asal: string): unknown }>(
  { q, info }: HalamanTanjakan,
  buat: () => T,
): T | null {
  if (q.get('suara') === '0') return null;
  const suara = buat();
  suara.siap();
  suara.sumber(info.srv);
  saatGestur(() => suara.siap());
  return suara;
}

/** The loop, not yet started, and the core's slow motion. A game with an `alfa` is told the fraction between steps. */
export function pasangLoop(
  { info }: HalamanTanjakan,
  game: Pick<IntiTanjakan, 'step' | 'render' | 'G'> & { alfa?: number },
): LoopHalaman {
  const loop = buatLoopHalaman(info, {
    step: (dt) => game.step(dt),
    render(dt, _waktu, alfa) {
      if ('alfa' in game) game.alfa = alfa;
      game.render(dt * loop.timeScale);
    },
  });
  game.G.gerakLambat = loop.gerakLambat;
  return loop;
}

/** The test panel, when the address asks for it. */
export async function bukaPanelUji(
  { q, elemen, bus, input }: HalamanTanjakan,
  bahan: Pick<BahanPanel, 'game' | 'loop' | 'fx'> & Partial<Pick<BahanPanel, 'efek'>>,
): Promise<void> {
  if (q.get('panel') !== '1') return;
  const { createDevPanel } = await import('../runtime/panel-uji');
  createDevPanel(elemen.panel, { bus, input, efek: AKSI_TANJAKAN, urut: GOLONGAN_AKSI, ikon: EMOJI_AKSI, ...bahan });
}
