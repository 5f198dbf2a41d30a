/*
 * Edits the list of names to be masked, which lives in the leaderboard widget's settings inside
 * the overlay look. Reading and saving both pass those settings through
 * bersihkanWidgetLeaderboard, so a look that has none yet takes the same path in both directions.
 */
import { KartuDaftarModerasi } from '../hp/moderasi/kartu-daftar';
import { uraikanNamaBlokir } from '../hp/moderasi/moderasi';
import { muatOverlay, ubahOverlay } from '../inti/overlay';
import { bersihkanWidgetLeaderboard, SEMBUNYI_MAKS } from '../inti/overlay/widget/papan-peringkat';
import { pakaiKeadaan } from '../inti/toko';
import { KepalaHalaman, PemuatData } from '../kit';

const simpan = (sembunyi: string[]) =>
  ubahOverlay((look) => {
    // The new list is spread in last and so replaces the old one, while the board's other settings
    // and the other widgets are carried over.
    const leaderboard = { ...bersihkanWidgetLeaderboard(look.widgets?.leaderboard), sembunyi };
    return { ...look, widgets: { ...look.widgets, leaderboard } };
  });

/** The viewers whom no board and no report names. */
export function HalamanPapan() {
  // The card's props are worked out before PemuatData decides what to show, so look may still be
  // empty there.
  const { look, lookError } = pakaiKeadaan(({ look, lookError }) => ({ look, lookError }));
  return (
    <div className="tumpuk">
      <KepalaHalaman crumb="Akun › Papan" title="Jangan tampilkan di papan" />
      <PemuatData data={look} error={lookError} onRetry={muatOverlay} what="daftar nama">
        <KartuDaftarModerasi
          judul="Nama yang disamarkan"
          isi="Nama mereka selalu disamarkan di Peringkat, Statistik, dan laporan live. Di layar game mereka tetap tampil."
          label="Tambah penonton"
          contoh="@penonton_rahasia"
          kosong="Belum ada nama yang disamarkan."
          items={bersihkanWidgetLeaderboard(look?.widgets?.leaderboard).sembunyi}
          tampil={(nama) => `@${nama}`}
          uraikan={(teks, items) => uraikanNamaBlokir(teks, items, SEMBUNYI_MAKS)}
          simpan={simpan}
        />
      </PemuatData>
    </div>
  );
}
