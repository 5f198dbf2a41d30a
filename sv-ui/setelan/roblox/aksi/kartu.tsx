/*
 * Draws the cards on coin strength and on donations, into which each game puts its own wording.
 * The fields are bound through ikatBagian to the "aturan" or "donasi" part of the game's document.
 * A separate document, also named "donasi" and read by pakaiSetelanDonasi, supplies the example
 * amount and the settings for the test dialog. KartuDonasi joins the two: it turns the example
 * amount into coins at the game's rate and lets the game's hasil describe what they do.
 */
import { type ReactNode, useState } from 'react';
import { RENTANG_JOIN } from '../../../../sv-game/shared/aturan/join';
import { Ikon } from '../../../icons';
import { formatAngka, formatRupiah } from '../../../inti/dasar/angka';
import { pakaiDok } from '../../../inti/dokumen/pakai-dok';
import { InputAngka, InputTeks, Sakelar } from '../../../kit';
import { batasIsian, IsianTim } from '../../aturan';
import { BatasEfekDonasi, bersihkanSetelanDonasi, contohRp, ModalDonasiUji } from '../../donasi';
import { Baris } from '../bagian';
import { ikatBagian, type PropsKartuRoblox } from '../ikat';

// The cards on the strength of a coin and on donations.

export const KartuAksi = ({ children }: { children: ReactNode }) => <div className="kartu ag-kartu">{children}</div>;

export const Contoh = ({ children }: { children: ReactNode }) => <p className="ag-contoh">{children}</p>;

/**
 * A colon is added after awal and a full stop after the examples, so neither may bring its own.
 * The text in akhir is a full sentence with its own full stop.
 */
export const ContohSekarang = (props: { awal?: string; contoh: readonly string[]; akhir: string }) => (
  <Contoh>
    {props.awal ?? 'Contoh sekarang'}: <b>{props.contoh.join(' · ')}</b>. {props.akhir}
  </Contoh>
);

interface PropsKartuStudKoin extends PropsKartuRoblox {
  /** Ends the note's first sentence, and says what 0 means. */
  ket: string;
  contoh: readonly string[];
  awalContoh?: string;
  tambahan?: string;
}

/**
 * The note is attached directly after "angka ini", so ket must begin with its own punctuation or
 * space, such as ". 0 = ..." or " (untuk ...".
 */
export const KartuStudKoin = (props: PropsKartuStudKoin) => (
  <KartuAksi>
    <Baris judul="Stud dorongan per koin" ket={`Isi angka untuk dorongan lurus: koin gift × angka ini${props.ket}`}>
      <div className="jajar">
        <IsianTim
          label="Stud dorongan per koin"
          satuan="stud / koin"
          lebar={96}
          step={1}
          {...ikatBagian(props, 'aturan').angka('studKoin')}
        />
      </div>
    </Baris>
    <ContohSekarang
      awal={props.awalContoh}
      contoh={props.contoh}
      akhir={`Tidak ada koin yang hilang. ${props.tambahan ?? ''}`}
    />
  </KartuAksi>
);

// ---------------------------------------------------------------- donations

export const pakaiSetelanDonasi = () => bersihkanSetelanDonasi(pakaiDok('donasi')?.data);

export function TombolDonasiUji({ game, rpKoin }: { game: string; rpKoin: number }) {
  // The dialog exists only while this is true, so closing it discards its inner state and it opens
  // fresh the next time.
  const [buka, aturBuka] = useState(false);
  // With no document loaded, bersihkanSetelanDonasi is called with undefined, and its result is
  // what the dialog receives.
  const set = pakaiSetelanDonasi();
  return (
    <>
      <button type="button" className="btn kecil" onClick={() => aturBuka(true)}>
        <Ikon name="play" size={14} /> Kirim donasi uji
      </button>
      {buka && <ModalDonasiUji set={set} game={game} rpKoin={rpKoin} onClose={() => aturBuka(false)} />}
    </>
  );
}

/**
 * The general limits for rpKoin are spread first and the bound field after them, so a prop present
 * in both is taken from the field.
 */
export const BarisNilaiDonasi = (props: PropsKartuRoblox & { ket: string }) => (
  <Baris judul="Nilai donasi" ket={props.ket}>
    <div className="jajar">
      <InputAngka
        label="Rupiah donasi per 1 koin"
        depan="Rp"
        {...batasIsian(RENTANG_JOIN.rpKoin)}
        {...ikatBagian(props, 'donasi').angka('rpKoin')}
      />
      <span>= 1 koin</span>
    </div>
  </Baris>
);

interface PropsBarisKataGanggu extends PropsKartuRoblox {
  judul: string;
  ket: string;
  labelSakelar: string;
  labelKata: string;
}

/**
 * The word and its switch are separate fields, so switching off leaves the word stored for later.
 */
export function BarisKataGanggu(props: PropsBarisKataGanggu) {
  const { saklar, teks } = ikatBagian(props, 'donasi');
  return (
    <Baris judul={props.judul} ket={props.ket}>
      <div className="jajar">
        <InputTeks class="input rb-kata" label={props.labelKata} maxLength={20} {...teks('kata')} />
        <Sakelar label={props.labelSakelar} {...saklar('kataGanggu')} />
      </div>
    </Baris>
  );
}

interface PropsKartuDonasi extends PropsKartuRoblox {
  /** What the coins become, and for whom. */
  jadi: string;
  /** What so many coins do. */
  hasil: (koin: number) => string;
  children?: ReactNode;
}

/**
 * Rows passed as children stand directly under the row on the coin value, in the same block and
 * above the example.
 */
export function KartuDonasi(props: PropsKartuDonasi) {
  const { rpKoin } = props.data.donasi;
  // pakaiSetelanDonasi is a hook, so it has to stay outside any condition. The example amount is
  // chosen with the coin rate in hand.
  const rp = contohRp(pakaiSetelanDonasi(), rpKoin);
  // Rounds down, since hasil works with whole coins. At Rp 300 per coin, Rp 10.000 gives 33 coins,
  // and the remaining Rp 100 is not part of the example.
  const koin = Math.floor(rp / rpKoin);
  return (
    <KartuAksi>
      <div>
        <BarisNilaiDonasi {...props} ket={`Nominal donasi dihitung jadi koin, lalu jadi ${props.jadi}`} />
        {props.children}
      </div>
      <Contoh>
        Contoh: donasi {formatRupiah(rp)} = {formatAngka(koin)} koin = <b>{props.hasil(koin)}</b>.
      </Contoh>
      <BatasEfekDonasi />
      <div>
        <TombolDonasiUji game={props.K.GAME} rpKoin={rpKoin} />
      </div>
    </KartuAksi>
  );
}
