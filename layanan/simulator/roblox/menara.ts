import {
  bacaPesanAksiM,
  cleanAturanM,
  jenisAduM,
  podiumRataM,
  podiumTimM,
  SISI_M,
  type Sisi,
} from '../../../sv-game/shared/menara';
import type { OrangRoblox, PapanMenara } from '../../../sv-game/shared/roblox/pesan';
import type { PerSisi } from '../../../sv-game/shared/tangga/sisi';
import { LAMA_HASIL, lanjutkan, type OpsiTiruan, type Tiruan } from './tipe';

const PUNCAK = 1000;
const JUMLAH_TEMBOK = 2;
/** Seconds that a slow number of the count lasts beyond one. */
const LAMBAT = 0.6;

/** A push on its way: steps a second, for so many seconds more. */
interface Arus extends OrangRoblox {
  km: string;
  laju: number;
  sisa: number;
}

const perSisi = <T>(isi: (sisi: Sisi) => T): PerSisi<T> => ({ naik: isi('naik'), turun: isi('turun') });

/** The climb: steps flow over their seconds, a held summit wins, and the second broken wall loses. */
export function buatMenara({ ronde, aturan: awal, pendengar, potret }: OpsiTiruan): Tiruan {
  let aturan = cleanAturanM(awal);
  /** The last numbers of the count at the summit go by more slowly. */
  const lamaHitung = () => aturan.hitung + LAMBAT * Math.min(aturan.hitung, aturan.lambatAkhir);
  const awalRonde = () => ({ posisi: 1, rusak: 0, hpTembok: aturan.hpTembok, diPuncak: 0, hitung: lamaHitung() });
  const k = lanjutkan(potret, {
    ronde,
    panjat: awalRonde(),
    /** Seconds for which the podium still stands; meanwhile nothing flows. */
    jeda: 0,
    /** A side's small pushes run together, its dominating ones one after another. */
    kecil: perSisi((): Arus[] => []),
    kuasai: perSisi((): Arus[] => []),
    pendukung: new Map<string, OrangRoblox & { sisi: Sisi; koin: number; tangga: number }>(),
  });
  const { kecil, kuasai, pendukung } = k;

  const yangJalan = (sisi: Sisi) => [...kecil[sisi], ...kuasai[sisi].slice(0, 1)];
  const laju = (sisi: Sisi) => yangJalan(sisi).reduce((jumlah, arus) => jumlah + arus.laju, 0);

  function alirkan(sisi: Sisi, dt: number): number {
    let tangga = 0;
    for (const arus of yangJalan(sisi)) {
      tangga += arus.laju * Math.min(dt, arus.sisa);
      arus.sisa -= dt;
    }
    for (const daftar of [kecil, kuasai]) daftar[sisi] = daftar[sisi].filter(({ sisa }) => sisa > 0);
    return tangga;
  }

  function selesaikan(hasil: 'menang' | 'kalah') {
    const podiumTim = podiumTimM([...pendukung.values()]);
    const kuasaiBawa = perSisi((sisi) => kuasai[sisi].reduce((jumlah, { sisa }) => jumlah + sisa, 0));
    const terbaik = (sisi: Sisi) => podiumTim[sisi].map(({ nama, koin }) => ({ nama, koin })).at(0) ?? null;
    pendengar.hasil(
      { podium: podiumRataM(podiumTim), podiumTim, hasil, ronde: k.ronde, kuasaiBawa },
      { hasil, mvp: { maju: terbaik('naik'), mundur: terbaik('turun') } },
    );
    pendukung.clear();
    k.panjat = awalRonde();
    k.jeda = LAMA_HASIL;
    k.ronde++;
  }

  function papan(): PapanMenara {
    const top = podiumTimM([...pendukung.values()]);
    const [lajuNaik, lajuTurun] = SISI_M.map(laju);
    const [kuasaiNaik, kuasaiTurun] = SISI_M.map((sisi) => kuasai[sisi].length > 0);
    return {
      kuasai: perSisi((sisi) => {
        const arus = kuasai[sisi].at(0);
        if (!arus) return null;
        return { km: arus.km, sisa: arus.sisa, nama: arus.nama, avatar: arus.avatar, antre: kuasai[sisi].length - 1 };
      }),
      adu: jenisAduM({ lajuNaik, lajuTurun, kuasaiNaik, kuasaiTurun }).jenis,
      jeda: k.jeda > 0,
      top: perSisi((sisi) => top[sisi].map(({ nama, koin, avatar = '' }) => ({ nama, koin, avatar }))),
    };
  }

  return {
    papan,
    fase: () => (k.jeda > 0 ? 'hasil' : 'main'),
    potret: () => k,
    /** The walls of a round that has begun stay as they are. */
    atur(baru) {
      aturan = cleanAturanM(baru);
      if (k.panjat.posisi === 1 && k.panjat.rusak === 0) k.panjat = awalRonde();
    },
    // Viewers stand round the tower in Roblox; no widget shows them.
    ikut() {},
    aksi({ mn, siapa: { id, avatar } }) {
      const aksi = bacaPesanAksiM(mn);
      if (!aksi) return;
      const { nama, km, sisi, tangga, dur, n, kg } = aksi;
      const sisa = aksi.kuasai ? dur * n : dur;
      (aksi.kuasai ? kuasai : kecil)[sisi].push({ nama, avatar, km, sisa, laju: (tangga * n) / sisa });
      if (kg === 0) return;
      const lama = pendukung.get(`${sisi}:${id}`) ?? { koin: 0, tangga: 0 };
      pendukung.set(`${sisi}:${id}`, {
        nama,
        avatar,
        sisi,
        koin: lama.koin + kg * n,
        tangga: lama.tangga + tangga * n,
      });
    },
    akhiri() {
      if (k.jeda <= 0) selesaikan(k.panjat.posisi >= PUNCAK / 2 ? 'menang' : 'kalah');
    },
    langkah(dt) {
      k.jeda -= dt;
      if (k.jeda > 0) return;
      const { panjat } = k;
      const tujuan = panjat.posisi + alirkan('naik', dt) - alirkan('turun', dt);
      panjat.rusak += Math.max(0, 1 - tujuan);
      panjat.posisi = Math.min(PUNCAK, Math.max(1, tujuan));
      // A count that runs keeps its length.
      if (panjat.posisi < PUNCAK) Object.assign(panjat, { diPuncak: 0, hitung: lamaHitung() });
      else panjat.diPuncak += dt;
      if (panjat.diPuncak >= panjat.hitung) selesaikan('menang');
      else if (panjat.rusak >= JUMLAH_TEMBOK * panjat.hpTembok) selesaikan('kalah');
    },
  };
}
