import { bandingNama, namaUji } from '../../../shared/aturan/penonton';
import { DAFTAR_TIM, perTim, type Tim, timLawan } from '../../../shared/tim';
import type { BarisPendukung, BarisPodium, HasilDuaKubu, KeadaanDuaKubu, PendukungDuaKubu, RuangDuaKubu } from './tipe';

/** A side is cut back to `simpan` entries once it has `longgar` more, so that a flood does not sort at every gift. */
export const MAKS_PENDUKUNG_DUAKUBU = { simpan: 300, longgar: 60, terpangkas: 20_000 } as const;

interface Calon {
  nama: string;
  tim: Tim;
  p: PendukungDuaKubu;
}

const waktu = ({ koin, tk, t0 }: PendukungDuaKubu) => (koin > 0 ? tk : t0);
const lebihDulu = (a: Calon, b: Calon) => waktu(a.p) - waktu(b.p) || a.p.seq - b.p.seq || bandingNama(a.nama, b.nama);
const peringkat = (a: Calon, b: Calon) => b.p.koin - a.p.koin || lebihDulu(a, b);
/** Coins that wait for the next round keep their sender in the map as well. */
const peringkatPangkas = (a: Calon, b: Calon) => b.p.koin + b.p.kt - (a.p.koin + a.p.kt) || lebihDulu(a, b);

const semuaCalon = (S: KeadaanDuaKubu, tim: Tim): Calon[] =>
  Object.keys(S.pendukung[tim]).map((nama) => ({ nama, tim, p: S.pendukung[tim][nama] }));

function hapus(S: KeadaanDuaKubu, tim: Tim, nama: string) {
  delete S.pendukung[tim][nama];
  S.ukuran[tim]--;
}

function lupakanTerpangkas(S: KeadaanDuaKubu, tim: Tim, nama: string): boolean {
  const ada = S.terpangkas[tim].delete(nama);
  S.nTerpangkas[tim] = S.terpangkas[tim].size;
  return ada;
}

/** Takes a viewer out of a team; false when he was no member of it. */
function keluarkan(S: KeadaanDuaKubu, tim: Tim, nama: string): boolean {
  const p = S.pendukung[tim][nama];
  if (p ? p.pindah : !lupakanTerpangkas(S, tim, nama)) return false;
  if (p && p.koin + p.kt > 0) p.pindah = true;
  else if (p) hapus(S, tim, nama);
  if (!S.anggotaDiberi) S.anggota[tim] = Math.max(0, S.anggota[tim] - 1);
  return true;
}

/** `baru` is a new member; `masuk` is also true of a trimmed one who is back in the map. */
export function daftarkan(ruang: RuangDuaKubu, tim: Tim, nama: string, foto: string, komen: boolean) {
  const { S } = ruang;
  const pindah = keluarkan(S, timLawan(tim), nama);
  let p = S.pendukung[tim][nama];
  const masuk = !p || p.pindah;
  const baru = p ? p.pindah : !lupakanTerpangkas(S, tim, nama);
  if (!p) {
    p = { koin: 0, kt: 0, total: 0, foto: '', t0: S.now, tk: S.now, seq: ++S.pseq, komen, pindah: false };
    S.pendukung[tim][nama] = p;
    S.ukuran[tim]++;
  }
  p.pindah = false;
  if (baru && !S.anggotaDiberi) S.anggota[tim]++;
  if (foto) p.foto = foto;
  if (masuk || pindah) ruang.versi++;
  return { p, baru, masuk, pindah };
}

/** Those who are cut stay members: their names are kept, so that they are not counted again. */
export function pangkas(S: KeadaanDuaKubu, tim: Tim) {
  const { simpan, longgar, terpangkas } = MAKS_PENDUKUNG_DUAKUBU;
  if (S.ukuran[tim] <= simpan + longgar) return;
  const ingat = S.terpangkas[tim];
  for (const { nama, p } of semuaCalon(S, tim).sort(peringkatPangkas).slice(simpan)) {
    hapus(S, tim, nama);
    if (!p.pindah && ingat.size < terpangkas) ingat.add(nama);
  }
  S.nTerpangkas[tim] = ingat.size;
}

/** The coins of the break open the new round, also those of a viewer who has changed sides since. */
export function mulaiRondePendukung(ruang: RuangDuaKubu) {
  const { S } = ruang;
  for (const { nama, tim, p } of DAFTAR_TIM.flatMap((sisi) => semuaCalon(S, sisi))) {
    if (p.pindah && p.kt <= 0) hapus(S, tim, nama);
    p.koin = p.kt;
    p.kt = 0;
    p.tk = p.koin > 0 ? S.now : p.t0;
  }
  ruang.versi++;
}

function tigaTerbaik(S: KeadaanDuaKubu, sisi: readonly Tim[]): BarisPodium[] {
  const terbaik: Calon[] = [];
  for (const calon of sisi.flatMap((tim) => semuaCalon(S, tim))) {
    if (calon.p.koin <= 0 || namaUji(calon.nama)) continue;
    terbaik.splice(terbaik.findLastIndex((lain) => peringkat(lain, calon) < 0) + 1, 0, calon);
    terbaik.length = Math.min(3, terbaik.length);
  }
  return terbaik.map(({ nama, tim, p }) => ({ nama, tim, koin: p.koin, foto: p.foto }));
}

export const podium3 = (S: KeadaanDuaKubu): BarisPodium[] => tigaTerbaik(S, DAFTAR_TIM);

export const podiumTim = (S: KeadaanDuaKubu): HasilDuaKubu['podiumTim'] =>
  perTim((tim) => tigaTerbaik(S, [tim]).map((baris, i) => ({ peringkat: i + 1, ...baris })));

/** A side's members in order. Frames ask for it, so the same list comes back until something has changed. */
export function buatUrutPendukung(ruang: RuangDuaKubu) {
  const simpanan = perTim(() => ({ versi: -1, urut: [] as Calon[], baris: new Map<number, BarisPendukung[]>() }));
  return (tim: Tim, n = Number.POSITIVE_INFINITY): readonly BarisPendukung[] => {
    const isi = simpanan[tim];
    if (isi.versi !== ruang.versi) {
      isi.versi = ruang.versi;
      isi.urut = semuaCalon(ruang.S, tim)
        .filter(({ p }) => !p.pindah)
        .sort(peringkat);
      isi.baris.clear();
    }
    let baris = isi.baris.get(n);
    if (!baris) {
      baris = isi.urut.slice(0, n).map(({ nama, p: { kt, pindah, ...lain } }) => ({ nama, ...lain }));
      isi.baris.set(n, baris);
    }
    return baris;
  };
}
