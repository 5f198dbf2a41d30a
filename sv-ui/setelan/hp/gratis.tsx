/*
 * Draws the cards that set what each free trigger does, plus the sheet about changing teams.
 * AksiGratisHp reads the settings, decides whether two-camp rules apply, and passes the same id,
 * document and rules down to every part. KartuPemicu then picks the fields of its trigger from
 * ISIAN. The fields depend on what bayarGratis answers for the game (an action, a number of like
 * pushes, or metres) and on whether teams have separate actions. Edits land in the join settings,
 * the classic rules or the two-camp rules, depending on the field.
 */
import './gratis.css';
import { type ReactNode, useState } from 'react';
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import type { AturanDuaKubu } from '../../../sv-game/shared/dua-kubu';
import type { DokumenGame } from '../../inti/model-game/definisi';
import { Catatan, InputAngka, Isian } from '../../kit';
import { namaTimGame } from '../../kit/gambar-game';
import { BarisAturHp, BarisHp, LembarHp, MemuatHp, SakelarHp } from '../../kit/hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { angkaJoin, batasIsian, ikatAturan, isianKata } from '../aturan/ikat';
import { InputKata } from '../aturan/input-kata';
import { pakaiModeDuaKubu } from '../dua-kubu/mode';
import { ambilAturanDuaKubu, ubahDuaKubu } from '../dua-kubu/model';
import { caraMasukTim } from '../siap/item';
import { meterGratisTanjakan, type PemicuMeter } from '../tanjakan/meter';
import { pakaiSetelanGame, ubahAturan, ubahJoin } from '../toko';
import {
  ATUR_GRATIS_HP,
  adaAksiGratisBesar,
  adaAksiGratisKhusus,
  bayarGratis,
  GOLONGAN_HP,
  IKON_PEMICU_HP,
  LABEL_PEMICU_GRATIS,
  PEMICU_GRATIS_HP,
  type PemicuGratis,
  pemicuDitampilkan,
  pemicuGratisBesar,
  pemicuGratisNyala,
  setPemicuGratis,
  teksPemicuMati,
} from './model-gratis';
import { TombolAksiTimHp, TombolTingkatGratisHp } from './pilihan-gratis';
import { ketPemicuGratisHp, nilaiLikeHp, teksSimpanHp, tingkatGratisHp } from './teks';

interface Props {
  id: string;
  dokumen: DokumenGame;
  /** A race's two-camp rules while that mode is in force. */
  duaKubu?: AturanDuaKubu;
}

/** Each team has an action of its own for every trigger. */
const aksiPerTim = ({ id, dokumen: { aturan } }: Props) =>
  ATUR_GRATIS_HP[id].perTim === true && bayarGratis(id, aturan) === 'aksi';

/**
 * Binds one classic rule, by its key, to a number field within the game's ranges; callers spread
 * the result into InputAngka.
 */
const isianAturan = ({ id, dokumen }: Props, kunci: string) =>
  ikatAturan(dokumen.aturan as Record<string, number>, id, ATUR_GRATIS_HP[id].rentang).angka(kunci);

/** What one follow or share gives in a game that counts it in like pushes, or in metres. */
function IsianNilai(props: Props & { pemicu: PemicuMeter }) {
  const { id, dokumen, pemicu } = props;
  const { teksLike } = ATUR_GRATIS_HP[id];
  // The rule stores a count of like pushes, and the text multiplies it by what one push is worth:
  // 3 pushes of 2 each are shown as teksLike(6).
  if (bayarGratis(id, dokumen.aturan) === 'dorongan') {
    const isian = isianAturan(props, `${pemicu}Dorong`);
    return (
      <div className="hp-gr-isian">
        <InputAngka label={`Dorongan tiap ${pemicu}`} {...isian} />
        dorongan = {teksLike(isian.value * nilaiLikeHp(id, dokumen))}
      </div>
    );
  }
  // In metres, a stored 0 means the default amount, which the text after the field shows. That is
  // why `min` is set to 0 after the spread, where it wins over the bound from the range.
  const { kunci, bawaan } = meterGratisTanjakan(dokumen, pemicu);
  return (
    <div className="hp-gr-isian">
      <InputAngka
        label={`Meter dorongan satu ${pemicu} (0 = cara bawaan)`}
        int={false}
        {...isianAturan(props, kunci)}
        min={0}
      />
      m (0 = cara bawaan: {teksLike(bawaan)})
    </div>
  );
}

function PilihAksi(props: Props & { pemicu: Exclude<PemicuGratis, 'komentar'> }) {
  const { id, dokumen, duaKubu, pemicu } = props;
  // This check comes first because separate team actions are the one case where a like has buttons
  // here.
  if (aksiPerTim(props)) {
    return GOLONGAN_HP.map((tim) => <TombolAksiTimHp key={tim} id={id} dokumen={dokumen} pemicu={pemicu} tim={tim} />);
  }
  // Without team actions a like is fully set by the fields of IsianLike. Past this line the
  // trigger is a follow or a share, as IsianNilai requires.
  if (pemicu === 'like') return null;
  if (bayarGratis(id, dokumen.aturan) !== 'aksi') return <IsianNilai {...props} pemicu={pemicu} />;
  const tingkat = tingkatGratisHp(id, dokumen, duaKubu);
  return <TombolTingkatGratisHp id={id} dokumen={dokumen} pemicu={pemicu} tingkat={tingkat} />;
}

function IsianLike(props: Props) {
  const { id, dokumen, duaKubu } = props;
  const { kunciLike, rentang, langkahLike, labelLike, satuan } = ATUR_GRATIS_HP[id];
  // In this mode the like count stands alone and the push distance moves to a row of its own,
  // shown only when adaAksiGratisKhusus finds a use for it. Otherwise both share one sentence.
  const perTim = aksiPerTim(props);
  // Without a label of its own, a game measured in 'm' gets "Meter untuk tim tiap dorongan like",
  // and any other unit gets "Tangga".
  const label = labelLike ?? `${satuan === 'm' ? 'Meter' : 'Tangga'} untuk tim tiap dorongan like`;
  // Built once and placed in one of two spots below. While two-camp rules are present, a commit
  // goes to their `likeMeter`; otherwise it goes to the classic rule named by `kunciLike`, so the
  // two modes keep separate values. A game with `langkahLike` gets a decimal field with that step
  // and a minimum of 0, which must follow the range's bounds to override them.
  const jarak = (
    <>
      <InputAngka
        label={perTim ? TEKS_HP.gratisDoronganLabel : label}
        {...batasIsian(rentang[kunciLike])}
        {...(langkahLike && { min: 0, step: langkahLike })}
        int={!langkahLike}
        value={nilaiLikeHp(id, dokumen, duaKubu)}
        onCommit={(nilai) =>
          duaKubu ? ubahDuaKubu(id, () => ({ likeMeter: nilai })) : ubahAturan({ [kunciLike]: nilai }, id)
        }
      />
      {satuan}
    </>
  );
  return (
    <>
      <div className="hp-gr-isian">
        tiap
        <InputAngka
          label={perTim ? TEKS_HP.gratisLikeTiap : 'Jumlah like per dorongan'}
          {...angkaJoin(dokumen.join, id, 'likeTiap')}
        />
        {perTim ? 'like' : <>like ={jarak}</>}
      </div>
      {perTim && adaAksiGratisKhusus(dokumen.join) && (
        <div className="hp-gr-isian">
          {TEKS_HP.gratisDorongan}
          {jarak}
        </div>
      )}
      <PilihAksi {...props} pemicu="like" />
    </>
  );
}

const IsianKomentar = ({ id, dokumen }: Props) =>
  GOLONGAN_HP.map((tim) => (
    <Isian key={tim} id={`hpKata_${tim}`} label={TEKS_HP.gratisKata(namaTimGame(id)[tim])}>
      <InputKata id={`hpKata_${tim}`} {...isianKata(dokumen.join, id, tim)} />
    </Isian>
  ));

/**
 * Follow-once shows as on only for a stored true, so a document without the rule shows it off.
 */
const IsianFollow = (props: Props) => (
  <>
    <PilihAksi {...props} pemicu="follow" />
    <BarisAturHp judul={TEKS_HP.gratisSekali} isi={TEKS_HP.gratisSekaliIsi}>
      <SakelarHp
        label={TEKS_HP.gratisSekali}
        on={props.dokumen.aturan.followSekali === true}
        onChange={(followSekali) => ubahAturan({ followSekali }, props.id)}
      />
    </BarisAturHp>
  </>
);

const IsianShare = (props: Props) => (
  <>
    <PilihAksi {...props} pemicu="share" />
    <BarisAturHp judul={TEKS_HP.gratisJeda}>
      <div className="hp-gr-isian">
        <InputAngka label={`${TEKS_HP.gratisJeda} (detik)`} {...isianAturan(props, 'shareJeda')} />
        dtk
      </div>
    </BarisAturHp>
  </>
);

/**
 * The Record type demands an entry for every trigger, so adding one to PemicuGratis fails type
 * checking until it has fields here.
 */
const ISIAN: Readonly<Record<PemicuGratis, (props: Props) => ReactNode>> = {
  like: IsianLike,
  komentar: IsianKomentar,
  follow: IsianFollow,
  share: IsianShare,
};

function KartuPemicu({ pemicu, ...props }: Props & { pemicu: PemicuGratis }) {
  const { id, dokumen, duaKubu } = props;
  const judul = LABEL_PEMICU_GRATIS[pemicu];
  // Turning a trigger off hides its fields and its display switch, but the main switch stays so
  // that it can be turned on again.
  const nyala = pemicuGratisNyala(dokumen.join, pemicu);
  // The capital letter matters: JSX would take a lowercase name for an HTML element.
  const Isi = ISIAN[pemicu];
  return (
    <section className={`hp-kartu hp-gr-kartu ${nyala ? '' : 'mati'}`} aria-label={judul}>
      <BarisAturHp ikon={IKON_PEMICU_HP[pemicu]} judul={judul} isi={ketPemicuGratisHp(id, dokumen, pemicu, duaKubu)}>
        <SakelarHp
          label={`${judul} aktif`}
          on={nyala}
          onChange={(on) => ubahJoin((join) => setPemicuGratis(keRekam(join), pemicu, on), id)}
        />
      </BarisAturHp>
      {nyala && (
        <>
          <Isi {...props} />
          {ATUR_GRATIS_HP[id].panel && (
            <BarisAturHp kelas="hp-gr-tampil" ikon="lihat" judul={TEKS_HP.gratisTampil} isi={TEKS_HP.gratisTampilIsi}>
              <SakelarHp
                label={`${TEKS_HP.gratisTampil} untuk ${judul}`}
                on={pemicuDitampilkan(dokumen.join, pemicu)}
                onChange={(on) => ubahJoin((join) => Object.assign(join.tampil, { [pemicu]: on }), id)}
              />
            </BarisAturHp>
          )}
        </>
      )}
    </section>
  );
}

/**
 * The sheet exists only while open. Its pause field appears when free triggers pay with an action;
 * other games get a text instead. The note on viewers without a team treats automatic placing as
 * off in the two-camp mode, whatever the game's `otomatis` says.
 */
function PindahTim({ id, dokumen, duaKubu }: Props) {
  const [buka, aturBuka] = useState(false);
  return (
    <div className="hp-kartu hp-gr-pindah">
      <BarisHp judul={TEKS_HP.gratisPindah} onClick={() => aturBuka(true)} />
      {buka && (
        <LembarHp judul={TEKS_HP.gratisPindah} onTutup={() => aturBuka(false)}>
          {bayarGratis(id, dokumen.aturan) === 'aksi' ? (
            <Isian id="hpPindahJeda" label={TEKS_HP.gratisPindahJeda} hint={TEKS_HP.gratisPindahJedaIsi}>
              <div className="hp-gr-isian">
                <InputAngka
                  id="hpPindahJeda"
                  label={`${TEKS_HP.gratisPindahJeda} (detik)`}
                  {...angkaJoin(dokumen.join, id, 'pindahJeda')}
                />
                detik
              </div>
            </Isian>
          ) : (
            <p className="hp-gr-ket">
              {TEKS_HP.gratisPindahBebas}
              {teksPemicuMati('komentar', dokumen.join.komentar)}
            </p>
          )}
          <Catatan>
            {TEKS_HP.gratisTanpaTim(
              caraMasukTim(dokumen.join),
              namaTimGame(id).mundur,
              Boolean(ATUR_GRATIS_HP[id].otomatis && !duaKubu),
            )}
          </Catatan>
        </LembarHp>
      )}
    </div>
  );
}

/** What likes, comments, follows and shares do, for a game of `ATUR_GRATIS_HP`. */
export function AksiGratisHp({ id }: { id: string }) {
  const { data, error, simpan } = pakaiSetelanGame(id);
  const { aktif } = pakaiModeDuaKubu(id);
  if (!data) return <MemuatHp teks={error ? `Setelan gagal dimuat: ${error}` : 'Memuat aksi gratis…'} />;

  // `duaKubu` is left undefined unless the mode is in force, so its presence alone tells the parts
  // below which rules to read and write.
  const props = { id, dokumen: data, duaKubu: aktif ? ambilAturanDuaKubu(data) : undefined };
  const menurutTingkat = bayarGratis(id, data.aturan) === 'aksi';
  // Stays empty when triggers do not pay with an action, which suppresses the warning. Two labels
  // are joined as "A & B".
  const besar = menurutTingkat ? pemicuGratisBesar(id, data.join).map((pemicu) => LABEL_PEMICU_GRATIS[pemicu]) : [];
  return (
    <div className="hp-gr">
      <PindahTim {...props} />
      {PEMICU_GRATIS_HP.map((pemicu) => (
        <KartuPemicu key={pemicu} {...props} pemicu={pemicu} />
      ))}
      {besar.length > 0 && <Catatan tone="warn">{TEKS_HP.gratisBesar(besar.join(' & '))}</Catatan>}
      {aksiPerTim(props) && adaAksiGratisBesar(data.join) && <Catatan tone="warn">{TEKS_HP.gratisLikeBesar}</Catatan>}
      <p className="hp-gr-ket" role="status">
        {teksSimpanHp(simpan)}
      </p>
    </div>
  );
}
