import { kindGift, LIKE } from '../../../shared/lomba';
import { DAFTAR_TIM } from '../../../shared/tim';
import type { Titipan } from '../titipan';
import { rondeBerikutLomba } from './fase';
import { hentikanLomba } from './hasil';
import { sedangLomba } from './keadaan';
import { tertunda } from './kena';
import type { RuangInti } from './ruang';
import { susunGift } from './terima';
import type { GiftLomba, KeadaanInti } from './tipe';

// A change of play mode: see `Titipan`.

/** The givers' shares of a gift. Once it is in the books of a race, its coins are as well. */
const bagian = ({ sisi: tim, koin, kg = koin, unit, per }: GiftLomba, dibukukan: boolean): Titipan[] =>
  Object.entries(per).map(([nama, { n, av }]) => ({
    ...{ tim, nama, av, kredit: dibukukan ? 0 : kg * n, meter: unit * n, koin },
  }));

export function titip(S: KeadaanInti): Titipan[] {
  const pemberi = DAFTAR_TIM.flatMap((tim) =>
    Object.entries(S.top[tim]).map(([nama, { koin, av }]) => ({ tim, nama, av, kredit: koin, meter: 0, koin: 0 })),
  );
  const mengalir = S.arus.map(({ sisi: tim, nama, koin, sisa }) => ({
    ...{ tim, nama, av: S.top[tim][nama]?.av ?? '', kredit: 0, meter: sisa, koin },
  }));
  const melayang = S.acara.flatMap(({ jenis, g }) => (jenis === 'kena' ? bagian(g, true) : []));
  return [
    ...(sedangLomba(S) ? pemberi : []),
    ...mengalir,
    ...melayang,
    ...S.tunda.flatMap((gift) => bagian(gift, false)),
  ].filter(({ kredit, meter }) => kredit + meter > 0);
}

/** They wait for the next race, as if they had come in a break. The session's books have had them in their own mode. */
export function sambut(R: RuangInti, titipan: readonly Titipan[]) {
  const { S, pancar } = R;
  for (const { tim, nama, av, kredit, meter, koin } of titipan) {
    const kind = koin > 0 ? kindGift(koin, tim) : LIKE[tim];
    const gift = { ...susunGift(R, kind, { kind, koin, kg: kredit, by: nama, av }), unit: meter };
    S.akun[tim === 'maju' ? 'terimaMaju' : 'terimaMundur'] += meter;
    S.tunda.push(gift);
    if (meter > 0) pancar({ e: 'gift', gift });
  }
}

/** The race that was left begins anew, and what the other mode has taken over is no longer owed here. */
export function ulangiLomba(R: RuangInti) {
  const { S } = R;
  const { maju, mundur } = tertunda(S);
  S.akun.terimaMaju -= maju;
  S.akun.terimaMundur -= mundur;
  for (const daftar of [S.arus, S.acara, S.tunda]) daftar.length = 0;
  const belumUsai = sedangLomba(S) || S.fase === 'siap';
  if (sedangLomba(S)) hentikanLomba(R);
  rondeBerikutLomba(S);
  if (belumUsai) S.ronde--;
}
