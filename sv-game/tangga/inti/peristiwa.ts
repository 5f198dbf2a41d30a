import { laporkan } from '../../runtime/coba';
import type { PerSisi, Sisi } from '../../shared/tangga/sisi';
import type { Arus } from './arus';
import type { DorongLuncur, DorongTangga, HasilRondeTangga, HopTangga, NomorTembok, SinemaTangga } from './tipe';

/** Everything that a core tells: the event's name, then what its listeners get. */
export type PeristiwaTangga =
  // A push shows: at its launch, but a cutscene gift already at intake. Then it is thrown, hits, and flows.
  | ['gift', dorong: DorongTangga]
  | ['lepas', dorong: DorongLuncur]
  | ['kena', dorong: DorongLuncur, arus: Arus]
  | ['kuasaiMulai', dorong: DorongLuncur, arus: Arus]
  | ['tahanPuncak']
  | ['arusSelesai', selesai: Arus[]]
  | ['sinemaMulai', sinema: SinemaTangga]
  | ['sinemaGabung', dorong: DorongTangga]
  | ['sinemaKamera', sinema: SinemaTangga]
  | ['sinemaSelesai', sinema: SinemaTangga]
  | ['lompat', tempat: { puncak: boolean }]
  | ['mendarat', hop: HopTangga]
  | ['gesek', tembok: NomorTembok]
  | ['jebol', tembok: NomorTembok]
  | ['aduMulai']
  | ['aduLepas', unggul: Sisi | 'seri']
  | ['hitungMulai']
  | ['hitung', angka: number]
  | ['batal', oleh: string]
  | ['menang', hasil: HasilRondeTangga]
  | ['kalah', hasil: HasilRondeTangga]
  | ['rondeBaru', awal: { bawa: boolean; kuasai?: PerSisi }]
  | ['ke', tangga: number]
  | ['reset'];

type Muatan = { [P in PeristiwaTangga as P[0]]: P extends [string, ...infer Isi] ? Isi : never };
export type NamaPeristiwa = keyof Muatan;
export type Pendengar<N extends NamaPeristiwa> = (...isi: Muatan[N]) => void;

export interface Pemancar {
  /** Listeners run at once, in the order in which they were added, and may call the core. Returns the way to leave. */
  on<N extends NamaPeristiwa>(nama: N, dengar: Pendengar<N>): () => void;
  pancar<N extends NamaPeristiwa>(nama: N, ...isi: Muatan[N]): void;
}

export function buatPemancar(): Pemancar {
  type Daftar<Nama extends NamaPeristiwa> = { [N in Nama]?: readonly Pendengar<N>[] };
  const semua: Daftar<NamaPeristiwa> = {};

  return {
    on<N extends NamaPeristiwa>(nama: N, dengar: Pendengar<N>) {
      const daftar: Daftar<N> = semua;
      daftar[nama] = [...(daftar[nama] ?? []), dengar];
      return () => {
        daftar[nama] = daftar[nama]?.filter((satu) => satu !== dengar);
      };
    },
    pancar(nama, ...isi) {
      const daftar = semua[nama];
      if (!daftar) return;
      for (const dengar of daftar) {
        // An effect that fails must cost neither the gift nor the result that it was told of.
        try {
          dengar(...isi);
        } catch (galat) {
          laporkan(galat);
        }
      }
    },
  };
}
