/*
 * Lays out the content of the donation section: one card with the worth of a donation, the samples
 * and the number of active codes, then the bio text and the connection settings. The game's
 * document d and the donation settings set both come in from the caller and are handed on. No
 * state is kept here, so the samples are worked out anew on each render.
 */
import { formatRupiah } from '../../inti/dasar/angka';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { BagianSambunganDonasi, KartuTeksBio, NilaiDonasi, type SetelanDonasi } from '../donasi';
import { contohDonasi } from './contoh-donasi';
import type { PropsKlasik } from './game';

/** What a donation is worth in the game, then the account's own rules for all games. */
export function IsiDonasi({ game, d, set }: PropsKlasik & { set: SetelanDonasi }) {
  const { id, tim } = game;
  // Counts the same list from which contohDonasi takes its first entry, so the number is above
  // zero exactly when a second sample is shown.
  const jumlahKode = ambilDefinisiGame(id).kodeDonasiAktif(d).length;
  return (
    <>
      <div className="kartu sk-bagian">
        <NilaiDonasi gameId={id} awalan={game.awalan} join={d.join} tim={tim} />
        {contohDonasi(game, d, set).map(({ nama, rp, pesan, efek }) => (
          <p key={nama} className="kl-contoh">
            <span>
              <b>
                {nama} · {formatRupiah(rp)}
              </b>{' '}
              <span>"{pesan}"</span>
            </span>
            <span className="br-panah" aria-hidden="true">
              →
            </span>
            <b>{efek}</b>
          </p>
        ))}
        <small className="sk-sub">
          Kode aksi khusus (#kode) diatur di tiap gift tim (tombol pilih aksi › Juga lewat donasi).{' '}
          {jumlahKode ? `${jumlahKode} kode menyala.` : 'Belum ada kode menyala.'}
        </small>
      </div>
      <KartuTeksBio gameId={id} />
      <BagianSambunganDonasi set={set} rpKoin={d.join.rpKoin} />
    </>
  );
}
