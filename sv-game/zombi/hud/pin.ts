/*
 * Places name pins over their anchors and hides those that have no good spot. In every call the
 * pins are handled in order: each is sized by its name, held inside the sides, pushed up from the
 * earlier ones and then tested against the areas that must stay free. The order of the list is
 * thus the priority. Positions are kept in the pins themselves, since later ones read them.
 */
import { jepit } from '../../shared/bersih/saring';
import { hurufAwal } from '../../shared/hud/teks';
import type { TimZombi } from '../../shared/zombi/aksi';
import { bilaBerubah, buatGambarAvatar, penulisKelas, penulisTeks, tambah, untukNama } from './elemen';
import { IKON_HUD_ZOMBI } from './ikon';
import { PITA_ATAS, type UkuranHud } from './ukuran';

export interface PinNamaZombi {
  /** The anchor, in percent of the HUD's width and height. */
  x: number;
  y: number;
  nama: string;
  av: string;
  tim: TimZombi;
  /** The team's first supporter. */
  mahkota: boolean;
  /** Visibility, 0 to 1. */
  a: number;
}

/** Bottom centre and width, in pixels. */
interface Letak {
  x: number;
  y: number;
  lebar: number;
}

function buatPin(lapis: HTMLElement) {
  const wadah = tambah(lapis, 'zb-pin-letak');
  const el = tambah(wadah, 'zb-pin', IKON_HUD_ZOMBI.mahkota);
  const avatar = tambah(el, 'zb-av');
  const tulisHuruf = penulisTeks(tambah(avatar, 'zb-huruf'), (nama: string) => hurufAwal(nama) || '?');
  const tulisFoto = buatGambarAvatar(avatar);
  const tulisNama = penulisTeks<string>(untukNama(tambah(el, 'zb-nama')));
  const tandaiLapar = penulisKelas(el, 'zb-lapar');
  const tandaiKebun = penulisKelas(el, 'zb-kebun');
  const tandaiMahkota = penulisKelas(el, 'zb-mahkota');
  // NaN equals nothing, so the first position is written in any case.
  let xTertulis = Number.NaN;
  let yTertulis = Number.NaN;
  const tulisPekat = bilaBerubah((persen: number) => el.style.setProperty('opacity', `${persen / 100}`));

  /** Not through a custom property, which would restyle all that is inside the pin in every frame. */
  function taruh(x: number, y: number) {
    if (x === xTertulis && y === yTertulis) return;
    xTertulis = x;
    yTertulis = y;
    wadah.style.transform = `translate(${x}px,${y}px)`;
  }

  return {
    letak: { x: 0, y: 0, lebar: 0 },
    tampak: false,
    tulis({ nama, av, tim, mahkota, a }: PinNamaZombi, { x, y }: Letak) {
      tulisHuruf(nama);
      tulisNama(nama);
      tulisFoto(av);
      tandaiLapar(tim === 'lapar');
      tandaiKebun(tim === 'kebun');
      tandaiMahkota(mahkota);
      taruh(Math.round(x), Math.round(y));
      // Opacity is full from about 0.72 on; 0.5 gives 70%.
      tulisPekat(Math.round(100 * Math.min(1, a * 1.4)));
    },
    // Only the opacity goes to 0; text and place stay as last written.
    sembunyikan: () => tulisPekat(0),
  };
}

/** It would cover the top space, the boards, or the corner where the live's comments run. */
function terhalang({ x, y, lebar: lebarPin }: Letak, { lebar, tinggi, u, atas, lanskap }: UkuranHud): boolean {
  // The place is the pin's bottom edge, and a pin counts as 6 units tall.
  const tepiAtas = y - 6 * u;
  if (tepiAtas < atas + 2 * u) return true;
  const diPita = tepiAtas < atas + PITA_ATAS * u;
  // In portrait the whole width is barred in the top band and below 76% of the height. In
  // landscape just the lower left and the band's two ends are, so a pin may stand in the middle
  // between the boards.
  if (!lanskap) return diPita || y > 0.76 * tinggi;
  const kiri = x - lebarPin / 2;
  return (kiri < 0.4 * lebar && y > 0.68 * tinggi) || (diPita && (kiri < 41 * u || kiri + lebarPin > lebar - 50 * u));
}

/** Six name pins over the roadside supporters; a later one gives way upwards. */
export function buatPinNama(akar: HTMLElement, ukuran: UkuranHud) {
  const lapis = tambah(akar, 'zb-lapis-pin');
  const semua = Array.from({ length: 6 }, () => buatPin(lapis));

  /** One pass over the earlier pins; true when it moved. */
  function hindari(letak: Letak, urutan: number): boolean {
    const semula = letak.y;
    for (let i = 0; i < urutan; i++) {
      const lain = semua[i].letak;
      const sejajar = Math.abs(lain.x - letak.x) < (lain.lebar + letak.lebar) / 2;
      // With a unit of 10 px, pins less than 56 px apart collide and the later one goes 58 px
      // above the other. The extra 2 px keep the same pair from colliding again in the next pass.
      if (semua[i].tampak && sejajar && Math.abs(lain.y - letak.y) < 5.6 * ukuran.u) letak.y = lain.y - 5.8 * ukuran.u;
    }
    return letak.y !== semula;
  }

  function tempatkan({ x, y, nama }: PinNamaZombi, urutan: number): boolean {
    const { lebar, tinggi, u, lanskap } = ukuran;
    const { letak } = semua[urutan];
    const batasKanan = lanskap ? lebar - 11 * u : 89 * u;
    // Estimated from the length, without measuring: 10 characters give 25 units, and from 13 on
    // the cap of 30 holds.
    letak.lebar = Math.min(30, 7.5 + 1.75 * nama.length) * u;
    letak.x = jepit((x * lebar) / 100, letak.lebar / 2 + 2 * u, batasKanan - letak.lebar / 2);
    letak.y = (y * tinggi) / 100;
    // A move up can run into an earlier pin that this pass has already gone by, hence the repeat.
    // Three passes bound the work.
    for (let putaran = 0; putaran < 3; putaran++) if (!hindari(letak, urutan)) break;
    return !terhalang(letak, ukuran);
  }

  return (daftar: readonly PinNamaZombi[], n: number): void => {
    for (let i = 0; i < semua.length; i++) {
      const pin = semua[i];
      // The test of `n` comes first, as the list may be shorter than six. `tempatkan` comes last
      // because it sets the place that `tulis` needs. A pin that ends up hidden pushes no later
      // one away.
      pin.tampak = i < n && daftar[i].nama !== '' && daftar[i].a > 0.05 && tempatkan(daftar[i], i);
      if (pin.tampak) pin.tulis(daftar[i], pin.letak);
      else pin.sembunyikan();
    }
  };
}
