/*
 * Shows what a donation does in a game with gift rows, and lets the streamer edit the exchange
 * rate, the hindering word and the per-row codes. The account's donation settings supply the
 * minimum amount and the cap on repeats, while the game's document supplies the rate, the words
 * and the rows. The sample messages are computed from both, so they change along with the inputs.
 * The list of active codes also feeds the summary line and the bio text.
 */
import { formatAngka, formatRupiah } from '../../../inti/dasar/angka';
import { InputAngka, InputTeks, Sakelar } from '../../../kit';
import { BagianSambunganDonasi, contohRp, KartuTeksBio, type SetelanDonasi } from '../../donasi';
import { BagianLanjut } from '../../kartu';
import { teksModulRoblox } from '../../toko/coba';
import { BarisKataGanggu, BarisNilaiDonasi, Contoh, KartuAksi, pakaiSetelanDonasi } from '../aksi/kartu';
import { Keterangan } from '../bagian';
import { adaTimGanggu, judulKolom, teksAksi, teksPecahRoblox } from './model';
import { EmojiAksi, IkonGiftRoblox, ikatKode, type PropsBaris, type PropsHalamanBaris } from './ubin';

/**
 * Builds up to three samples: a plain donation, one with the hindering word and one with a code.
 * The donor names serve as React keys where the list is drawn, so they have to stay distinct.
 */
function daftarContoh({ K, data }: PropsHalamanBaris, set: SetelanDonasi) {
  const { minEffectRp, maksJalan } = set;
  const { rpKoin, kata, kataGanggu } = data.donasi;
  const rp = contohRp(set, rpKoin);
  // Rupiah become whole coins and the remainder is dropped: at 100 rupiah per coin, 1,050 rupiah
  // count as 10 coins.
  const koin = Math.floor(rp / rpKoin);
  const pecahan = (sisi: 'maju' | 'ganggu') => `${formatAngka(koin)} koin → ${teksPecahRoblox(K, koin, sisi)}`;
  const contoh = [{ nama: 'Dimas', rp, pesan: 'semangat bang!', hasil: pecahan('maju') }];
  // The second sample needs a game with a hindering side and the word trigger turned on; otherwise
  // it would promise an effect that the settings do not give.
  if (adaTimGanggu(K) && kataGanggu) {
    contoh.push({ nama: 'Wulan', rp, pesan: `${kata} yang di depan!`, hasil: pecahan('ganggu') });
  }
  // The first active code is enough for a sample, and with none active the list simply ends here.
  const [pertama] = K.kodeDonasiAktif(data);
  if (pertama) {
    const { kode, harga, aksi, n } = pertama;
    // Takes the larger of the minimum and the price, so the sample amount meets the minimum and
    // still pays for at least one run.
    const nominal = Math.max(minEffectRp, harga);
    // The cap applies to the paid runs, before the row's own count. With an amount of 10,000, a
    // price of 2,000, a cap of 3 and n = 2, five runs are cut to three and give 6 actions. The
    // text below passes 1 to teksAksi because n is already counted in.
    const kali = Math.min(Math.floor(nominal / harga), maksJalan) * n;
    contoh.push({
      nama: 'Bayu',
      rp: nominal,
      pesan: `#${kode} gas!`,
      hasil: `${teksAksi(K, aksi, 1)} ×${formatAngka(kali)}`,
    });
  }
  return contoh;
}

function BarisKode(props: PropsBaris & { kolom: string }) {
  const { K, baris, kolom } = props;
  // One call binds the switch, the code and the price of this row; the switch's state also
  // highlights the list item.
  const { saklar, kode, harga } = ikatKode(props);
  return (
    <li className={saklar.on ? 'on' : undefined}>
      <div className="br-sisi">
        <IkonGiftRoblox baris={baris} size={30} />
        <EmojiAksi K={K} id={baris.aksi} />
        <div>
          <b>{teksAksi(K, baris.aksi, baris.n)}</b>
          <small>{kolom}</small>
        </div>
      </div>
      <Sakelar label="Kode menyala" {...saklar} />
      <div className="jajar">
        <InputTeks class="input rb-kata" label={`Kode donasi ${K.AKSI[baris.aksi].label}`} {...kode} />
        <InputAngka label="Harga per aksi" {...harga} />
      </div>
    </li>
  );
}

export function DonasiAksiRoblox(props: PropsHalamanBaris) {
  const { K, data } = props;
  const set = pakaiSetelanDonasi();
  // Computed once from the current document, so the count in the summary and the codes in the bio
  // text agree.
  const aktif = K.kodeDonasiAktif(data);
  const labelKata = 'Kata ganggu di pesan donasi';
  return (
    <>
      <KartuAksi>
        <div>
          <BarisNilaiDonasi
            {...props}
            ket={teksModulRoblox(
              K,
              'donasiNominal',
              'Nominal donasi dihitung jadi koin, lalu naik tangga Gift lain (MAJU untuk pelari donatur)',
            )}
          />
          {adaTimGanggu(K) && (
            <BarisKataGanggu
              {...props}
              judul="Ganggu lewat pesan"
              ket="Pesan donasi berisi kata ini = naik tangga GANGGU (menghambat pelari lain)"
              labelKata={labelKata}
              labelSakelar={labelKata}
            />
          )}
        </div>
        {daftarContoh(props, set).map(({ nama, rp, pesan, hasil }) => (
          <Contoh key={nama}>
            <b>
              {nama} · {formatRupiah(rp)}
            </b>{' '}
            "{pesan}" → <b>{hasil}</b>
          </Contoh>
        ))}
      </KartuAksi>
      <BagianLanjut
        judul="Kode aksi khusus"
        ringkas={`${aktif.length ? `${aktif.length} kode menyala` : 'opsional'} · penonton menulis #kode di pesan donasi untuk menjalankan aksi gift tertentu`}
      >
        <ul className="rg-kode">
          {K.JENIS_DAFTAR.flatMap((sisi) =>
            data[sisi].map((baris) => (
              <BarisKode key={baris.giftId} {...props} baris={baris} kolom={judulKolom(K, sisi)} />
            )),
          )}
        </ul>
        <Keterangan
          teks={`Harga = rupiah per 1× aksi (paling banyak ${formatAngka(set.maksJalan)}× per donasi); sisa nominal naik tangga.`}
        />
      </BagianLanjut>
      <KartuTeksBio
        gameId={K.GAME}
        nama={K.NAMA}
        kode={aktif.map(({ kode, harga, aksi, n }) => ({ kode, harga, aksi: teksAksi(K, aksi, n), n }))}
      />
      <BagianSambunganDonasi set={set} rpKoin={data.donasi.rpKoin} platform="Saweria, Trakteer, SociaBuzz" />
    </>
  );
}
