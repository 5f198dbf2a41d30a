import './roblox.css';
import { Fragment, type ReactNode } from 'react';
import { tampilkanToast } from '../../inti/toko';
import { BarisSetelan, Catatan, InputAngka, type PropsInputAngka, TombolYakin } from '../../kit';
import { pilihSapaan } from '../../teks/sapaan';
import { teksSimpan } from '../bersama/teks-simpan';
import { BagianKartu } from '../kartu';

// Small pieces of every page of the games in Roblox.

export const NAMA_ROBLOX_CONTOH = '@Rara_Main12';

const TANDA = /(\*\*.+?\*\*|\[[^\]]+\]\(#[^)]+\))/;

function potongan(teks: string): ReactNode {
  const [, label, href] = /^\[(.+)\]\((#.+)\)$/.exec(teks) ?? [];
  if (href) return <a href={href}>{label}</a>;
  return teks.startsWith('**') ? <b>{teks.slice(2, -2)}</b> : teks;
}

/** A sentence in the page's form of address, with `**bold words**` and `[links](#/within/the/app)`. */
export const Kalimat = ({ teks }: { teks: string }) =>
  pilihSapaan(teks)
    .split(TANDA)
    // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a sentence have only their place.
    .map((satu, i) => <Fragment key={i}>{potongan(satu)}</Fragment>);

export function DaftarKalimat({ butir, bernomor }: { butir: readonly string[]; bernomor?: boolean }) {
  const Daftar = bernomor ? 'ol' : 'ul';
  return (
    <Daftar className="rb-daftar">
      {butir.map((teks) => (
        <li key={teks}>
          <Kalimat teks={teks} />
        </li>
      ))}
    </Daftar>
  );
}

export const KartuCaraMain = ({ butir }: { butir: readonly string[] }) => (
  <BagianKartu ikon="help" judul="Cara main">
    <DaftarKalimat butir={butir} />
  </BagianKartu>
);

export const Keterangan = ({ teks }: { teks: string }) => <p className="rb-ket">{pilihSapaan(teks)}</p>;

export const Baris = ({ judul, ket, children }: { judul: string; ket: string; children?: ReactNode }) => (
  <BarisSetelan title={judul} note={pilihSapaan(ket)}>
    {children}
  </BarisSetelan>
);

/** A row whose control is a whole number. */
export const BarisAngka = ({ judul, ket, ...isian }: { judul: string; ket: string } & PropsInputAngka) => (
  <Baris judul={judul} ket={ket}>
    <InputAngka label={judul} {...isian} />
  </Baris>
);

/** `apa` names what goes back, in the text of the second click. */
export const TombolBawaan = ({ apa, onConfirm }: { apa?: string; onConfirm: () => void }) => (
  <TombolYakin
    class="btn kecil"
    confirmText={`Klik lagi: ${apa ? `${apa} ` : ''}kembali ke bawaan`}
    onConfirm={onConfirm}
  >
    Kembalikan ke bawaan
  </TombolYakin>
);

export const BelumAda = ({ galat }: { galat: string }) => (
  <Catatan tone={galat ? 'warn' : 'info'}>{galat ? `Setelan gagal dimuat: ${galat}` : 'Memuat…'}</Catatan>
);

export const BarisStatusSimpan = ({ status }: { status: string }) => (
  <small className={`rb-simpan ${status}`} role="status">
    {status && teksSimpan(status)}
  </small>
);

type PilihanCip = readonly (readonly [id: string, nama: string])[];

interface PropsDeretCip {
  label: string;
  pilihan: PilihanCip;
  nyala: readonly string[];
  onKlik: (id: string) => void;
}

export const DeretCip = ({ label, pilihan, nyala, onKlik }: PropsDeretCip) => (
  // biome-ignore lint/a11y/useSemanticElements: a fieldset would bring a look and a legend of its own.
  <div className="jajar rb-cip" role="group" aria-label={label}>
    {pilihan.map(([id, nama]) => (
      <button key={id} type="button" aria-pressed={nyala.includes(id)} onClick={() => onKlik(id)}>
        {nama}
      </button>
    ))}
  </div>
);

interface PropsCipBanyak extends Omit<PropsDeretCip, 'onKlik'> {
  /** The toast when the last one is to be switched off. */
  teksMinimal: string;
  onUbah: (nyala: string[]) => void;
}

/** Several may be on, and one must. The list keeps the order of the chips. */
export function CipBanyak({ teksMinimal, onUbah, ...cip }: PropsCipBanyak) {
  function balik(diklik: string) {
    const baru = cip.pilihan.map(([id]) => id).filter((id) => cip.nyala.includes(id) !== (id === diklik));
    if (baru.length > 0) onUbah(baru);
    else tampilkanToast(teksMinimal);
  }
  return <DeretCip {...cip} onKlik={balik} />;
}

interface PropsPilihTurun {
  label: string;
  value: string | number;
  pilihan: readonly (readonly [nilai: string | number, nama: string])[];
  onChange: (nilai: string) => void;
}

export const PilihTurun = ({ label, value, pilihan, onChange }: PropsPilihTurun) => (
  <select className="input rb-pilih" aria-label={label} value={value} onChange={({ target }) => onChange(target.value)}>
    {pilihan.map(([nilai, nama]) => (
      <option key={nilai} value={nilai}>
        {nama}
      </option>
    ))}
  </select>
);
