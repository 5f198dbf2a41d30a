import { saatLepasAkun } from '../inti/api/milik-akun';
import type { AksiKustom } from '../inti/model-aksi';
import type { ItemAntrean } from '../inti/toko/keadaan';
import type { AlasanHenti } from './jalan/berjalan';

/**
 * The action runtime as the rest of the app sees it. The record is there from the start and does nothing until the
 * runtime fills it (`mulaiAksi`), so that sign-out, sessions and serious mode never depend on it.
 */
export interface KendaliAksi {
  /** One scheduling pass. */
  pump(): void;
  /** The streamer's brake: stops every run and empties the queue. */
  abort(): void;
  enqueue(aksi: AksiKustom, by?: string, gift?: string): boolean;
  /** `abort`, new live counters, serious mode off. */
  reset(): void;
  cancel(id: string): void;
  /** Pauses or releases the runs for serious mode; the number of runs touched. */
  jeda(on: boolean, opsi?: { except?: string; saat?: 'jeda' | 'paksa' }): number;
  hentikan(
    saring: (item: ItemAntrean) => boolean,
    alasan: AlasanHenti,
  ): { stopped: ItemAntrean[]; kept: ItemAntrean[] };
  /** Removes waiting entries; their number. */
  buang(saring: (item: ItemAntrean) => boolean): number;
}

export const kendaliAksi: KendaliAksi = {
  pump() {},
  abort() {},
  enqueue: () => false,
  reset() {},
  cancel() {},
  jeda: () => 0,
  hentikan: () => ({ stopped: [], kept: [] }),
  buang: () => 0,
};

saatLepasAkun(() => kendaliAksi.reset());
