import { formatRupiah } from '../../inti/dasar/angka';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { BarisSetelan, InputAngka, Sakelar } from '../../kit';
import { BagianSambunganDonasi, KartuTeksBio, type SetelanDonasi } from '../donasi';
import { contohDonasi } from './contoh-donasi';
import { type PropsKlasik, tulisJoin } from './game';

/** What a donation is worth in the game, then the account's own rules for all games. */
export function IsiDonasi({ game, d, set }: PropsKlasik & { set: SetelanDonasi }) {
  const { id, tim } = game;
  const { join } = d;
  const jumlahKode = ambilDefinisiGame(id).kodeDonasiAktif(d).length;
  return (
    <>
      <div className="kartu sk-bagian">
        <div>
          <BarisSetelan
            title="Nilai donasi"
            note="Nominal donasi dihitung jadi koin, lalu mendorong seperti Gift lain untuk tim donatur"
          >
            <div className="jajar">
              <InputAngka
                id={`${game.awalan}RpKoin`}
                label="Rupiah donasi per 1 koin"
                depan="Rp"
                min={1}
                max={10_000_000}
                style={{ width: 150 }}
                value={join.rpKoin}
                onCommit={(rpKoin) => tulisJoin(id, { rpKoin })}
              />
              <b>= 1 koin</b>
            </div>
          </BarisSetelan>
          <BarisSetelan
            title="Pilih tim lewat pesan"
            note={`Pesan berisi "${join.kataMaju}" = ${tim.maju.judul}, "${join.kataMundur}" = ${tim.mundur.judul}`}
          >
            <Sakelar
              label="Kata tim di pesan donasi"
              on={join.donasiKata}
              onChange={(donasiKata) => tulisJoin(id, { donasiKata })}
            />
          </BarisSetelan>
        </div>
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
      <BagianSambunganDonasi set={set} />
    </>
  );
}
