/*
 * Checks the icon tables, the resolvers that turn a requested name into a drawing, and the markup
 * that `Ikon` and `Maskot` produce. The table tests compare exported data with itself and with
 * what `susunIkon` builds from the source maps. The resolver tests pin names and size limits, and
 * the rendering tests turn elements into static HTML strings and search those, so no DOM is
 * needed.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { describe, expect, it } from 'vitest';
import { susunIkon } from '../../alat/gambar/ikon/buat';
import { PETA_HP } from '../../alat/gambar/ikon/peta-hp';
import { PETA_PC, PETA_TAMBAHAN } from '../../alat/gambar/ikon/peta-pc';
import {
  ALIAS_IKON_HP,
  ALIAS_IKON_INGGRIS,
  gambarIkon3d,
  IKON_HP,
  IKON_KECIL,
  IKON_PC,
  IKON_TAMBAHAN,
  Ikon,
  Maskot,
  resolverIkonHp,
  resolverIkonPc,
} from './index';

const gambar = (unsur: React.ReactNode) => renderToStaticMarkup(unsur);
/**
 * Removes the first `ik-a` group, ending at the nearest `</g>`, so that drawings can be compared
 * without their accent.
 */
const tanpaAksen = (isi: string) => isi.replace(/<g class="ik-a".*?<\/g>/, '');

describe('the icon tables', () => {
  it('lead every alias and small variant to a drawing', () => {
    for (const baris of Object.values(ALIAS_IKON_INGGRIS)) {
      const target = typeof baris === 'string' ? baris : baris[0];
      // The path is given as an array so the name is matched as one literal key; the second
      // argument to `expect` names the failing target.
      expect({ ...IKON_PC, ...IKON_TAMBAHAN }, target).toHaveProperty([target]);
    }
    for (const target of Object.values(ALIAS_IKON_HP)) expect(IKON_HP, target).toHaveProperty([target]);
    for (const [target, [kecil]] of Object.entries(IKON_KECIL)) {
      expect(IKON_PC, target).toHaveProperty([target]);
      expect(IKON_PC, kecil).toHaveProperty([kecil]);
    }
  });

  it('hold no drawing twice', () => {
    // All three tables are pooled, so a drawing repeated across sets, or differing only in its
    // accent group, also fails.
    const semua = [IKON_PC, IKON_TAMBAHAN, IKON_HP].flatMap((tabel) => Object.values(tabel).map(tanpaAksen));
    expect(new Set(semua).size).toBe(semua.length);
    // Adding or removing an icon means updating these counts, 208 in total.
    expect(semua.length).toBe(116 + 5 + 87);
  });

  it('are what their source tables say', () => {
    const susun = (peta: typeof PETA_PC) =>
      Object.fromEntries(Object.entries(peta).map(([nama, asal]) => [nama, susunIkon(nama, asal)]));
    expect([IKON_PC, IKON_TAMBAHAN, IKON_HP]).toEqual([PETA_PC, PETA_TAMBAHAN, PETA_HP].map(susun));
  });
});

describe('a request for an icon', () => {
  // `up` reuses the `kanan` drawing and turns it through a class. The paired sizes pin each limit:
  // `menara` is small at 16 but not at 17. `constructor` exists on every plain object, so an
  // inherited key must not count as an icon.
  it.each([
    ['up', 24, 'kanan', 'ik-arah-atas'],
    ['eyeoff', 24, 'sembunyikan', ''],
    ['menara', 16, 'benteng-kecil', ''],
    ['menara', 17, 'benteng', ''],
    ['atur', 14, 'atur-kecil', ''],
    ['atur', 15, 'atur', ''],
    ['constructor', 24, 'bantuan', ''],
  ])('desktop: %s at %d px draws %s', (nama, size, hasil, arah) => {
    expect(resolverIkonPc(nama, size)).toMatchObject({ nama: hasil, arah });
  });

  it.each([
    ['up', false, 'atas'],
    ['live', true, 'mulai-live-aktif'],
    ['cari', true, 'cari'],
    ['beranda-aktif', true, 'beranda-aktif'],
    ['tangga', false, undefined],
    ['toString', false, undefined],
    [7, false, undefined],
  ])('phone: %s, active %s, draws %s', (nama, aktif, hasil) => {
    expect(resolverIkonHp(nama, aktif)?.nama).toBe(hasil);
  });

  it('draws the phone set first, then the desktop set, then the help icon', () => {
    expect(gambar(<Ikon name="koin" size={18} />)).toContain(IKON_HP.koin);
    expect(gambar(<Ikon name="tangga" size={18} />)).toContain(IKON_PC.tangga);
    expect(gambar(<Ikon name="tak-ada" size={18} />)).toContain(IKON_PC.bantuan);
    expect(gambar(<Ikon name="play" />)).toContain('fill="currentColor"');
  });

  it.each([
    [13, 2.5],
    [14, 2.25],
    [17, 2],
    [26, 2],
    [27, 1.75],
  ])('at %d px strokes %d wide', (size, tebal) => {
    expect(gambar(<Ikon name="cari" size={size} />)).toContain(`stroke-width="${tebal}"`);
    // An explicit `stroke` wins over the width derived from size.
    expect(gambar(<Ikon name="cari" size={size} stroke={3} />)).toContain('stroke-width="3"');
  });
});

describe('the mascot', () => {
  it('takes the small file up to 64 px and the large one above', () => {
    // At 64 px the 256 file is offered only for double-density screens; at 65 it becomes the main
    // source.
    expect(gambar(<Maskot pose="ide" size={64} />)).toMatch(/srcSet="[^"]*kuali-ide-256.webp 2x"/i);
    const besar = gambar(<Maskot pose="ide" size={65} />);
    expect(besar).toContain('src="./maskot/kuali-ide-256.webp"');
    expect(besar).not.toMatch(/srcset/i);
  });

  it('draws an unknown pose as the greeting and keeps an empty alt text', () => {
    expect(gambar(<Maskot pose="menari" />)).toContain('alt="Si Kuali melambai menyapa"');
    // An empty alt marks a decorative image, so it must not fall back to the pose's text.
    expect(gambar(<Maskot alt="" />)).toContain('alt=""');
  });

  it('knows the 3D pictures of the features', () => {
    expect(['grafik', 'permainan', 'akun', 'valueOf'].map(gambarIkon3d)).toEqual([
      './hp/ikon3d/statistik.webp',
      './hp/ikon3d/game.webp',
      '',
      '',
    ]);
  });
});
