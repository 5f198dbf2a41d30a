/*
 * Builds the race's sprite sets and lists the small jobs that warm them up. One table pairs the
 * name of a set with the function that builds it, and the shared assembler takes that table
 * together with the functions that empty the derived sprites and install the result. The warm-up
 * asks which sets are installed, so it belongs after an assembly. Its jobs do nothing until the
 * caller runs them.
 */
import type { Ctx } from '../../mesin/kanvas';
import { buatPerakitLomba } from '../../mesin/seni';
import { WARNA_TIM_PACU3 } from '../palet';
import { buatSeniAksi, buatSeniSplash, buatSeniStiker } from './aksi';
import { idAtlasLomba, kosongkanTurunanLomba, panaskanSpriteLomba, warnaiSpriteLomba } from './aset';
import { adaSeniPacu3, pasangSeniPacu3, type seniTerpasangPacu3 } from './daftar';
import { buatSeniGapura, buatSeniHias, buatSeniStrip, buatSeniTepian } from './dunia';
import { buatSeniJalur } from './jalur';
import { buatSeniPenari } from './penari';
import { BUSANA_PENDAYUNG, buatSeniPendayung } from './pendayung';
import { buatSeniUi, spritePanji, spritePitaMedali } from './ui';

/** Call `rakitSeniPacu3` whenever a load has ended: until then, and where a set is absent, paths are drawn. */
export const { rakit: rakitSeniPacu3, tersedia: statusSeniPacu3 } = buatPerakitLomba<
  Omit<typeof seniTerpasangPacu3, 'langit' | 'air'>
>({
  kosongkan: kosongkanTurunanLomba,
  pasang: pasangSeniPacu3,
  pembuat: {
    bukit: () => buatSeniStrip('bukit'),
    tepian: buatSeniTepian,
    tebing: () => buatSeniStrip('tebing'),
    gapura: buatSeniGapura,
    hias: buatSeniHias,
    'jalur-tuan': () => buatSeniJalur('tuan'),
    'jalur-saingan': () => buatSeniJalur('saingan'),
    pendayung: buatSeniPendayung,
    // After the host's boat, whose bow she hugs.
    penari: buatSeniPenari,
    'aksi-kawan': () => buatSeniAksi('kawan.'),
    gajah: () => buatSeniAksi('gajah.'),
    'aksi-lawan': () => buatSeniAksi('lawan.'),
    // The crocodile and the tiger share one sheet prefix, so the argument runs on past the dot to
    // tell them apart.
    buaya: () => buatSeniAksi('lawan-besar.buaya'),
    harimau: () => buatSeniAksi('lawan-besar.harimau'),
    stiker: buatSeniStiker,
    'splash-maju4': () => buatSeniSplash('maju4'),
    'splash-maju5': () => buatSeniSplash('maju5'),
    'splash-mundur4': () => buatSeniSplash('mundur4'),
    'splash-mundur5': () => buatSeniSplash('mundur5'),
    ui: buatSeniUi,
  },
});

/** Small jobs for idle time after an assembly: they make the tints that play needs, and upload every bitmap. */
export function daftarPemanasanPacu3(ctx: Ctx): (() => unknown)[] {
  const warnaTim = Object.values(WARNA_TIM_PACU3).map(({ utama }) => utama);
  // One job for each pair of costume and team colour, so that an idle slot tints the frames of a
  // single costume.
  const pendayung = (warna: string) =>
    BUSANA_PENDAYUNG.map(
      (busana) => () => Object.values(busana).map(({ bingkai, topeng }) => warnaiSpriteLomba(bingkai, topeng, warna)),
    );
  const ui = (warna: string) => () => [spritePitaMedali(warna), spritePanji(warna)];
  // The id 'ui.piala' gives 'ui.', dot included, and the Set drops repeats, which leaves one
  // upload job per sheet.
  const lembar = new Set(idAtlasLomba().map((id) => id.slice(0, id.indexOf('.') + 1)));
  return [
    ...(adaSeniPacu3('pendayung') ? warnaTim.flatMap(pendayung) : []),
    ...(adaSeniPacu3('ui') ? warnaTim.map(ui) : []),
    ...[...lembar].map((awalan) => () => panaskanSpriteLomba(ctx, idAtlasLomba(awalan))),
  ];
}
