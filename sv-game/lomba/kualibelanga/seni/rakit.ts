/*
 * Ties each art set to the function that makes it and hands the table to the shared assembler,
 * together with the ways to empty the tints and to install the sets. A maker that returns null
 * leaves its set absent. The entry for warung-b looks at the installed warung-a, so it has to come
 * after that one. Once an assembly is done, the warm-up list offers jobs that ask for the same
 * tints as the drawing code.
 */
import { buatPerakitLomba } from '../../mesin/seni';
import { pasangSeniKualibelanga, seniTerpasangKualibelanga } from '../tokoh/seni';
import { buatSeniMaju, buatSeniMundur } from './aksi';
import { kosongkanTintLomba, warnaiSpriteLomba } from './aset';
import { buatSeniBelanga } from './belanga';
import { buatSeniKerumunanDepan, buatSeniLangit, buatSeniWarung, kerumunanGelap, warungGelap } from './dunia';
import { buatSeniGapura } from './gapura';
import { buatSeniKomodo, buatSeniSoang } from './hewan';
import { buatSeniKarung, spriteKarungLomba } from './karung';
import { buatSeniKerumunan, ORANG, WARNA_TINT_TIM } from './kerumunan';
import { badanMerah, buatSeniKuali } from './kuali';
import { KEADAAN_KARUNG, RIG_KUALIBELANGA } from './rig';
import { buatSeniSplash } from './splash';
import { buatSeniUi, UI_BERWARNA } from './ui';

/** Call `rakitSeniKualibelanga` whenever a load has ended: until then, and where a set is absent, paths are drawn. */
export const { rakit: rakitSeniKualibelanga, tersedia: seniTersediaLomba } = buatPerakitLomba<
  typeof seniTerpasangKualibelanga
>({
  kosongkan: kosongkanTintLomba,
  pasang: pasangSeniKualibelanga,
  pembuat: {
    'kuali-rig': buatSeniKuali,
    'belanga-rig': buatSeniBelanga,
    karung: buatSeniKarung,
    'aksi-maju': buatSeniMaju,
    'aksi-mundur': buatSeniMundur,
    komodo: buatSeniKomodo,
    soang: buatSeniSoang,
    'splash-maju4': () => buatSeniSplash('splash.maju4'),
    'splash-maju5': () => buatSeniSplash('splash.maju5'),
    'splash-mundur4': () => buatSeniSplash('splash.mundur4'),
    'splash-mundur5': () => buatSeniSplash('splash.mundur5'),
    langit: buatSeniLangit,
    'warung-a': buatSeniWarung,
    'kerumunan-depan': buatSeniKerumunanDepan,
    gapura: buatSeniGapura,
    kerumunan: buatSeniKerumunan,
    ui: buatSeniUi,
    // The first row's set has drawn this one too.
    'warung-b': () => seniTerpasangKualibelanga['warung-a'] && { gambar() {} },
  },
});

/** Small jobs that make the tints which play needs, to be run in idle time after an assembly. */
export function daftarPemanasanKualibelanga(): (() => unknown)[] {
  const warnaTim = Object.values(WARNA_TINT_TIM);
  // One job for each state and layer, whole sack and front, with the ribbon in a team's colour. A
  // ribbon in any other colour is not prepared here.
  const karung = (warna: string) =>
    KEADAAN_KARUNG.flatMap((keadaan) =>
      [false, true].map((depan) => () => spriteKarungLomba(RIG_KUALIBELANGA.kuali, keadaan, depan, warna)),
    );
  // Returns a job and does no work yet. For a person it colours both poses, so the first cheer
  // does not have to wait for its tint.
  const warnai = (kelompok: (typeof ORANG)[number] | typeof UI_BERWARNA, warna: string) => () =>
    Object.values(kelompok).map(({ bingkai, topeng }) => warnaiSpriteLomba(bingkai, topeng, warna));
  // The entries are functions, so building the list is cheap and the caller can spread the work
  // over many idle moments. The people alone give one job for each person and team: 8 people in 2
  // colours make 16.
  return [
    ...warnaTim.flatMap(karung),
    badanMerah,
    ...warnaTim.flatMap((warna) => ORANG.map((orang) => warnai(orang, warna))),
    ...warnaTim.map((warna) => warnai(UI_BERWARNA, warna)),
    kerumunanGelap,
    () => warungGelap('dunia.warung-a'),
    () => warungGelap('dunia.warung-b'),
  ];
}
