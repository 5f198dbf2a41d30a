/*
 * Warns that the Kayuh Serempak drum sound goes unused, but only for 'pacu3' while the two-camp
 * mode is in force; otherwise renders nothing.
 */
import { Catatan } from '../../kit';
import { pakaiModeDuaKubu } from './mode';

export function PeringatanSuaraDuaKubu({ gameId }: { gameId: string }) {
  const { aktif } = pakaiModeDuaKubu(gameId);
  if (gameId !== 'pacu3' || !aktif) return null;
  return (
    <Catatan tone="warn">
      Cara main sekarang Dua Kubu: suara gendang Kayuh Serempak tidak dipakai di Dua Kubu, termasuk di contoh 1 lomba
      dan kelompok Kayuh Serempak di bawah. Suara lain sama.
    </Catatan>
  );
}
