import { bersihkanBarisPanduan } from '../../../shared/aturan/baris-panduan';
import { adalahRekam, keRekam, rapikanTeks, saringReal } from '../../../shared/bersih/saring';
import type { Tim } from '../../../shared/tim';
import { perTim } from '../../../shared/tim';
import { muatGambarGiftLomba } from '../kartu/gambar-gift';
import type { PentasLomba } from '../pentas';
import type { AntarmukaLomba } from './overlay';
import type { GameDasarLomba, KaitGameLomba } from './tipe';

type SetelanGame = Pick<GameDasarLomba, 'atur' | 'setOverlay' | 'setCara' | 'setTim' | 'koinPenonton'>;

const jumlah = (nilai: unknown) => saringReal(nilai, 0, Number.MAX_SAFE_INTEGER, 0);

/** What the service and the parent page tell a race besides its gifts: rules, overlay, teams and viewers. */
export function buatSetelanLomba(
  pentas: PentasLomba,
  kait: KaitGameLomba,
  antarmuka?: AntarmukaLomba | null,
): SetelanGame {
  const { konteks } = pentas;
  /** The first team message is the service's replay, whose newest member joined long ago. */
  let timPertama = true;
  /** The id is the viewer's, so only the team tells his change of sides from a repeat. */
  let terakhir: { id: unknown; tim: Tim } | undefined;

  function setCara(cara: unknown) {
    if (!adalahRekam(cara)) return;
    kait.saatCara?.(cara);
    antarmuka?.setCara(cara);
  }

  function sambut(baru: unknown) {
    if (!adalahRekam(baru)) return;
    const tim = baru.tim === 'mundur' ? 'mundur' : 'maju';
    if (terakhir?.tim === tim && terakhir.id === baru.id) return;
    terakhir = { id: baru.id, tim };
    if (timPertama) return;
    const nama = rapikanTeks(baru.nama);
    antarmuka?.gabung(nama, tim, rapikanTeks(baru.cara));
    kait.saatGabung(nama, tim);
  }

  return {
    setCara,
    atur(pesan) {
      const { aturan } = keRekam(pesan);
      if (adalahRekam(aturan)) konteks.inti.atur(aturan);
    },
    setOverlay(overlay, items) {
      if (adalahRekam(overlay)) konteks.ov = kait.cleanOverlay({ ...konteks.ov, ...overlay });
      const baris = bersihkanBarisPanduan(items);
      if (baris) muatGambarGiftLomba(pentas, baris);
      antarmuka?.setOverlay(konteks.ov, baris);
    },
    setTim(pesan) {
      if (!adalahRekam(pesan)) return;
      setCara(pesan.cara);
      konteks.tim = perTim((tim) => jumlah(keRekam(pesan[tim]).n));
      sambut(pesan.baru);
      timPertama = false;
    },
    koinPenonton(nama, total) {
      if (nama) pentas.keadaan.kt[nama] = jumlah(total);
    },
  };
}
