import { adalahRekam, keRekam, type Rekam } from '../../../shared/bersih/saring';

// A snapshot of this version names hundreds of viewers, once a second. Their avatars' addresses are most of its bytes.

/** The core gives a queue entry these values back when it reads one without them. */
const NILAI_BAWAAN_ENTRI = Object.entries({
  ...{ koin: 0, tier: 1, like: false, gratis: false, sinema: null },
  ...{ lain: 0, ekstraN: 0, ekstraTangga: 0, ekstraDur: 0 },
});

type Ubah = (rekam: Rekam) => Rekam;

const bilaRekam = (nilai: unknown, ubah: Ubah) => (adalahRekam(nilai) ? ubah(nilai) : nilai);
const tiapUnsur = (daftar: unknown, ubah: Ubah) =>
  Array.isArray(daftar) ? daftar.map((satu) => bilaRekam(satu, ubah)) : daftar;
const tiapNilai = (peta: unknown, ubah: Ubah) =>
  bilaRekam(peta, (isi) =>
    Object.fromEntries(Object.entries(isi).map(([nama, satu]) => [nama, bilaRekam(satu, ubah)])),
  );

/** A copy of the snapshot in which every avatar, and every queue entry, has gone through a function. */
function petakan(S: Rekam, ubahAv: (av: unknown) => unknown, ubahEntri: Ubah = (entri) => entri): Rekam {
  const orang: Ubah = (isi) => ('av' in isi ? { ...isi, av: ubahAv(isi.av) } : isi);
  const berpengirim: Ubah = (isi) => ({ ...isi, per: tiapNilai(isi.per, orang) });
  const lajur: Ubah = (isi) => ({ ...isi, daftar: tiapUnsur(isi.daftar, (entri) => ubahEntri(berpengirim(entri))) });
  const acara: Ubah = (isi) => ({ ...isi, g: bilaRekam(isi.g, (dorong) => berpengirim(orang(dorong))) });
  return {
    ...S,
    antre: tiapNilai(S.antre, lajur),
    roster: tiapNilai(S.roster, orang),
    acara: tiapUnsur(S.acara, acara),
  };
}

function tanpaBawaan(entri: Rekam): Rekam {
  const bawaan = new Set(NILAI_BAWAAN_ENTRI.filter(([medan, nilai]) => entri[medan] === nilai).map(([medan]) => medan));
  return Object.fromEntries(Object.entries(entri).filter(([medan]) => !bawaan.has(medan)));
}

/** Each address goes once into the table `_avT`, and its index stands in its places. */
export function kemasAvatarPotret(S: object): Rekam {
  const tabel = new Map<string, number>();
  function indeks(av: unknown) {
    if (typeof av !== 'string' || av === '') return av;
    if (!tabel.has(av)) tabel.set(av, tabel.size);
    return tabel.get(av);
  }
  const hasil = petakan(keRekam(S), indeks, tanpaBawaan);
  return tabel.size > 0 ? { ...hasil, _avT: [...tabel.keys()] } : hasil;
}

export function bukaAvatarPotret(tersimpan: Rekam): Rekam {
  const { _avT: tabel, ...S } = tersimpan;
  if (!Array.isArray(tabel)) return tersimpan;
  return petakan(S, (av) => {
    if (typeof av !== 'number') return av;
    return typeof tabel[av] === 'string' ? tabel[av] : '';
  });
}
