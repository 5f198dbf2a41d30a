import { formatRupiah } from '../../inti/dasar/angka';
import { pakaiDok } from '../../inti/dokumen/pakai-dok';
import { bersihkanSetelanDonasi, RENTANG_DONASI_RP } from './setelan';

/** The rupiah from which a donation moves a game, the same in all of them. */
export const pakaiMinEfekDonasi = (): number => bersihkanSetelanDonasi(pakaiDok('donasi')?.data).minEffectRp;

/** Says so on a page that has no field for it. */
export function BatasEfekDonasi() {
  const min = pakaiMinEfekDonasi();
  return (
    min > RENTANG_DONASI_RP.min && (
      <p className="sk-sub">Donasi di bawah {formatRupiah(min)} tidak menggerakkan game (minimal efek akun).</p>
    )
  );
}
