import type { Tim } from '../../shared/tim';
import { perTim } from '../../shared/tim';
import { banyakAnggota } from './anggota';
import type { Mesin } from './mesin';
import { BATAS_INTI } from './tetapan';
import type { AnggotaPentoldaki, KeadaanPentoldaki, PeringkatTimPentoldaki, PerNama } from './tipe';

const mendahului = (a: AnggotaPentoldaki, b: AnggotaPentoldaki) =>
  a.koin > b.koin || (a.koin === b.koin && a.seq < b.seq);

/** The best few in one pass: a team can have thousands of members. */
function teratas(anggota: PerNama<AnggotaPentoldaki>, banyak: number, kecuali: AnggotaPentoldaki | null) {
  const daftar: AnggotaPentoldaki[] = [];
  for (const nama in anggota) {
    const satu = anggota[nama];
    if (satu === kecuali) continue;
    let tempat = daftar.length;
    while (tempat > 0 && mendahului(satu, daftar[tempat - 1])) tempat--;
    if (tempat >= banyak) continue;
    daftar.splice(tempat, 0, satu);
    if (daftar.length > banyak) daftar.pop();
  }
  return daftar;
}

function susun(S: KeadaanPentoldaki, tim: Tim, maks: number): PeringkatTimPentoldaki {
  const raja = (tim === 'mundur' && maks > 0 && S.raja && S.anggota.mundur[S.raja.nama]) || null;
  const urut = teratas(S.anggota[tim], raja ? maks - 1 : maks, raja);
  if (raja) urut.unshift(raja);
  const daftar = urut.map((anggota, i) => {
    const { nama, av, koin, koinLive, seq, t } = anggota;
    const mahkota = anggota === raja || (tim === 'maju' && i === 0 && koin > 0);
    return { nama, av, koin, koinLive, seq, t, raja: anggota === raja, mahkota };
  });
  const total = banyakAnggota(S, tim);
  return { daftar, total, lebih: Math.max(0, total - daftar.length) };
}

/** The teams' rankings, made again only after a change, and for a large team at most four times a second. */
export function buatPeringkat({ S, versi }: Mesin) {
  const tersimpan = perTim(() => new Map<number, { versi: number; t: number; hasil: PeringkatTimPentoldaki }>());

  function barisan(tim: Tim, batas = S.A.barisanMaks): PeringkatTimPentoldaki {
    const maks = Math.max(0, Math.floor(batas) || 0);
    const lama = tersimpan[tim].get(maks);
    if (lama?.versi === versi[tim]) return lama.hasil;
    if (lama && S.jumlah[tim] > BATAS_INTI.timBesar && S.now - lama.t < BATAS_INTI.umurPeringkat) return lama.hasil;
    const hasil = susun(S, tim, maks);
    tersimpan[tim].set(maks, { versi: versi[tim], t: S.now, hasil });
    return hasil;
  }

  /** For a restore, which may set the clock back. */
  function lupakan() {
    tersimpan.maju.clear();
    tersimpan.mundur.clear();
  }

  return { barisan, lupakan };
}
