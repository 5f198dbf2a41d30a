import { GAYA_HUD, IKON_GAYA_HUD } from '../../../sv-game/shared/tanjakan/gaya-hud';
import { KENDARAAN_TINGKAT } from '../../../sv-game/shared/tanjakan/kendaraan';
import { AKSI_3D, AKSI_25D, balik } from '../bentuk/aksi-tanjakan';
import { alas, pendar, sinar } from '../bentuk/benda';
import { IKON_GAYA } from '../bentuk/ikon-hud';
import { KENDARAAN, PENGHADANG } from '../bentuk/kendaraan';
import { bayangan, gradasi, gradasiBulat, liat } from '../cat';
import { type Baris, bekukan, stiker, taruh } from '../lapis';

const VARIAN = ['jip', 'mbg', 'angkot', 'pikap', 'sport', 'kopdes'] as const;

const baris = (nama: string, sisi: number, ...layers: string[]): Baris => ({
  path: `sv-game/${nama}.webp`,
  size: [sisi, sisi],
  kotak: [256, 256],
  layers,
});

/** The first look: soft solids with a thin light rim and a shadow, to stand out over grass as on a dark panel. */
export const polos = (isi: string, y = 7) =>
  taruh(taruh(stiker(isi, [2.4, '#fffaf0']), { x: 9, y, skala: 0.93 }), { saring: bayangan(4, 4, 0.4) });

/** The 2.5D look: the same things as stickers. */
export const tempelan = (isi: string, y = 12) =>
  taruh(stiker(isi, [5, '#fff8e8'], [3, '#42170e']), { x: 13, y, skala: 0.9 });

/** How far the host's car is moved down, so that its wheels stand on the lower edge. */
const DI_DASAR = { polos: 36, tempelan: 42 };

const WARNA_TIM = {
  maju: { terang: '#8dff9a', tengah: '#1fb85f', gelap: '#0a5a3a', cincin: '#eafff0' },
  mundur: { terang: '#ffb07a', tengah: '#e8452f', gelap: '#7a1226', cincin: '#fff0e6' },
} as const;

type Tim = keyof typeof WARNA_TIM;

/** What a tiered vehicle looks like, facing its team's way. */
function kendaraanTingkat(id: string, tim: Tim): string {
  if (Object.hasOwn(PENGHADANG, id)) return PENGHADANG[id as keyof typeof PENGHADANG]();
  if (id === 'angkotNgetem') return balik(KENDARAAN.angkot(true));
  const isi = KENDARAAN[id as keyof typeof KENDARAAN]();
  return tim === 'mundur' ? balik(isi) : isi;
}

/** The vehicle driving out of a medal in its team's colour; cinematic tiers shine. */
function medali(isi: string, tim: Tim, sinema: boolean): string {
  const w = WARNA_TIM[tim];
  return (
    `<g filter="${liat(12, '#001a10', 0.5)}"><circle cx="128" cy="128" r="116" fill="${sinema ? gradasi(25, '#fff0a0', '#ffb41f') : w.cincin}"/></g>` +
    `<circle cx="128" cy="128" r="101" fill="${gradasiBulat(0.4, 0.3, 0.8, w.terang, [w.tengah, 0.5], w.gelap)}"/>` +
    (sinema ? sinar(101, 14, '#fff6c0', { x: 128, y: 128, putar: 6 }, 0.55) : '') +
    taruh(isi, { x: 26, y: 30, skala: 0.8, saring: bayangan(5, 4, 0.45) })
  );
}

/** The vehicle at full size with the wind of its arrival behind it. */
function besar(isi: string, tim: Tim): string {
  const w = WARNA_TIM[tim];
  const angin = [58, 96, 138, 176]
    .map(
      (y, i) =>
        `<path d="M${[2, -8, 0, 10][i]} ${y}h${[54, 78, 62, 40][i]}" stroke="${w.terang}" stroke-width="${[7, 10, 8, 6][i]}" stroke-linecap="round" opacity=".8"/>`,
    )
    .join('');
  return (
    pendar(126, w.terang, { x: 128, y: 124 }, 0.55) +
    (tim === 'mundur' ? balik(angin) : angin) +
    alas(92, 11, { x: 128, y: 232 }) +
    taruh(stiker(isi, [4, '#fff8e8'], [3, '#42170e']), { x: 15, y: 14, skala: 0.88 })
  );
}

export const BARIS_TANJAKAN: Baris[] = [
  ...Object.entries(AKSI_3D).map(([kind, isi]) =>
    // The special moves glow into the open; a rim would cut them off.
    baris(`aksi/${kind}`, 192, kind.startsWith('wilayah') ? isi : polos(isi)),
  ),
  ...VARIAN.flatMap((varian) => {
    const isi = bekukan(KENDARAAN[varian]());
    return [
      baris(`aksi/mobil-${varian}`, 192, polos(isi, DI_DASAR.polos)),
      baris(`tanjakan25/ikon/mobil-${varian}`, 192, tempelan(isi, DI_DASAR.tempelan)),
    ];
  }),
  ...Object.entries(AKSI_25D).map(([kind, isi]) => baris(`tanjakan25/ikon/${kind}`, 192, tempelan(bekukan(isi)))),
  ...Object.values(KENDARAAN_TINGKAT).flatMap(({ id, golongan, ikon, sinema }) => {
    const isi = bekukan(kendaraanTingkat(id, golongan));
    return [
      baris(`tanjakan25/poles/ikon/${ikon}`, 192, medali(isi, golongan, sinema)),
      baris(`tanjakan25/poles/ikon-besar/${ikon}`, 512, besar(isi, golongan)),
    ];
  }),
  ...GAYA_HUD.flatMap((gaya) =>
    IKON_GAYA_HUD.map(
      (ikon): Baris => ({
        path: `sv-game/tanjakan-hud/${gaya}/ikon-${ikon}.webp`,
        size: [96, 96],
        layers: [IKON_GAYA[gaya](ikon)],
      }),
    ),
  ),
];
