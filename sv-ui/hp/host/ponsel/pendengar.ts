import type { JembatanPonsel, KejadianPonsel, NamaKejadian } from './kontrak';

type Dengar = (data: never) => void;

/** The listeners of a bridge by event. One that throws does not keep the others from hearing. */
export function buatPendengar(): Pick<JembatanPonsel, 'pada'> & { siarkan(kejadian: string, data: object): void } {
  const semua = new Map<string, Set<Dengar>>();
  return {
    pada<N extends NamaKejadian>(kejadian: N, dengar: (data: KejadianPonsel[N]) => void) {
      const milik = semua.get(kejadian) ?? new Set();
      semua.set(kejadian, milik.add(dengar));
      return () => void milik.delete(dengar);
    },
    siarkan(kejadian, data) {
      for (const dengar of [...(semua.get(kejadian) ?? [])]) {
        try {
          dengar(data as never);
        } catch {}
      }
    },
  };
}
