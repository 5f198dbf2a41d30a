/*
 * Turns the shared action table into the button names, groups and order of a test panel, once at
 * load. The caller's bus, game, loop and input are passed on untouched; the rest of the panel's
 * settings come from the constants here.
 */
import { type BahanPanel, createDevPanel } from '../runtime/panel-uji';
import { AKSI_ZOMBI, DAFTAR_KIND_ZOMBI } from '../shared/zombi/aksi';

const GOLONGAN = { lapar: 'bantuan', kebun: 'musuh' } as const;

/**
 * With `label` 'X', `koin` 5 and `tim` 'lapar', a kind becomes `{ nama: 'X · 5', g: 'bantuan' }`.
 */
const EFEK_PANEL_ZOMBI = Object.fromEntries(
  Object.entries(AKSI_ZOMBI).map(([kind, { label, koin, tim }]) => [
    kind,
    { nama: `${label} · ${koin}`, g: GOLONGAN[tim] },
  ]),
);

const URUT_PANEL_ZOMBI = {
  bantuan: DAFTAR_KIND_ZOMBI.filter((kind) => AKSI_ZOMBI[kind].tim === 'lapar'),
  musuh: DAFTAR_KIND_ZOMBI.filter((kind) => AKSI_ZOMBI[kind].tim === 'kebun'),
};

const JUDUL_PANEL_ZOMBI = { bantuan: 'Tim Lapar (maju ke Pintu Dapur)', musuh: 'Tim Kebun (mundur ke MULAI)' };

/** The test panel, with a button for every kind. */
export function pasangPanelZombi(wadah: HTMLElement, bahan: Pick<BahanPanel, 'bus' | 'game' | 'loop' | 'input'>) {
  createDevPanel(wadah, {
    ...bahan,
    efek: EFEK_PANEL_ZOMBI,
    urut: URUT_PANEL_ZOMBI,
    judul: JUDUL_PANEL_ZOMBI,
    kunci: 'A / ← · D / → geser · Spasi / W / ↑ / klik = lompat · centang "Gas otomatis" = jalan otomatis pintar',
  });
}
