import { keRekam, type Rekam } from '../../../shared/bersih/saring';
import { cleanTingkatDuaKubu, durTingkatDuaKubu, tingkatDuaKubu } from '../../../shared/dua-kubu';
import { DAFTAR_TIM } from '../../../shared/tim';
import { DURASI_LIKE_LOMBA } from '../../mesin/tetapan';
import type { Titipan } from '../../mesin/titipan';
import { dorong, meterTertunda } from './arus';
import { rondeBerikut } from './fase';
import { sedangJeda } from './keadaan';
import { daftarkan, pangkas } from './pendukung';
import { bukukan } from './terima';
import type { ArusDuaKubu, KeadaanDuaKubu, RuangDuaKubu } from './tipe';

// A change of play mode: see `Titipan`. Holds stay behind, as the classic race has none.

export function titip(S: KeadaanDuaKubu): Titipan[] {
  const jeda = sedangJeda(S);
  return DAFTAR_TIM.flatMap((tim) => {
    const peta = S.pendukung[tim];
    const pemberi = Object.keys(peta).map((nama) => {
      const { koin, kt, foto } = peta[nama];
      return { tim, nama, av: foto, kredit: jeda ? kt : koin, meter: 0, koin: 0 };
    });
    // The classic mode ranks by metres: each sender takes along his own share of what is left.
    function sisa({ tk, andil }: Pick<ArusDuaKubu, 'tk' | 'andil'>, tinggal: number) {
      const semua = andil.length > 0 ? andil : [{ nama: '', m: 1 }];
      const jumlah = semua.reduce((total, { m }) => total + m, 0);
      return semua.map(({ nama, m }) => ({
        ...{ tim, nama, av: peta[nama]?.foto ?? '', kredit: 0 },
        ...{ meter: (m * tinggal) / jumlah, koin: tk > 0 ? S.T.koin[tk - 1] : 0 },
      }));
    }
    return [
      ...pemberi.filter(({ kredit }) => kredit > 0),
      ...S.arus[tim].flatMap((arus) => sisa(arus, arus.sisa)),
      ...S.tunda.daftar.flatMap((tunggu) => (tunggu.tim === tim ? sisa(tunggu, tunggu.m) : [])),
    ];
  });
}

/** They wait for the start, and are listed as what was sent in a break. */
export function sambut(ruang: RuangDuaKubu, titipan: readonly Titipan[], aturan: Rekam) {
  const { S, pancar } = ruang;
  S.T = cleanTingkatDuaKubu(keRekam(aturan.duakubu).tangga);
  for (const { tim, nama, av: foto, kredit, meter, koin } of titipan) {
    const { p } = daftarkan(ruang, tim, nama, foto, false);
    p.koin += kredit;
    p.total += kredit;
    if (meter <= 0) continue;
    const tingkat = koin > 0 ? tingkatDuaKubu(koin, S.T) : 0;
    const dur = tingkat > 0 ? durTingkatDuaKubu(tingkat, S.T) : DURASI_LIKE_LOMBA;
    bukukan(S, tim, meter);
    dorong(S, tim, tingkat, meter, dur, nama);
    if (tingkat === 0) continue;
    const gift = { tim, nama, foto, tingkat, koin, n: 1, meter, meterSatu: meter, dur, tahan: 0 };
    pancar({ e: 'gift', ...gift, tunda: true, splash: false, baru: false });
  }
  for (const tim of DAFTAR_TIM) pangkas(S, tim);
}

/** The race that was left begins anew, and what the other mode has taken over is no longer owed here. */
export function ulangiLomba(ruang: RuangDuaKubu) {
  const { S } = ruang;
  const usai = sedangJeda(S);
  for (const tim of DAFTAR_TIM) {
    S.akun.kirim[tim] -= meterTertunda(S, tim);
    S.arus[tim].length = 0;
    for (const p of Object.values(S.pendukung[tim])) p.kt = 0;
  }
  S.tunda = { daftar: [], tahan: null };
  rondeBerikut(ruang);
  if (!usai) S.ronde--;
}
