/*
 * Stateless building blocks for forms: a group of toggle buttons, a labelled field, and a row with
 * a title beside its control. Values and changes stay with the caller.
 */
import type { CSSProperties, ReactNode } from 'react';

export interface PropsSegmen<T extends string | number> {
  value: T;
  options: readonly (readonly [nilai: T, label: ReactNode])[];
  onChange: (nilai: T) => void;
  label: string;
}

/**
 * Without a matching option no button is pressed, and clicking the pressed one calls `onChange`
 * again. Values double as React keys, so they must be distinct.
 */
export const Segmen = <T extends string | number>({ value, options, onChange, label }: PropsSegmen<T>) => (
  // biome-ignore lint/a11y/useSemanticElements: a fieldset would bring a look and a legend of its own.
  <div className="segmen" role="group" aria-label={label}>
    {options.map(([nilai, isi]) => (
      <button key={nilai} type="button" aria-pressed={nilai === value} onClick={() => onChange(nilai)}>
        {isi}
      </button>
    ))}
  </div>
);

export interface PropsIsian {
  /** Id of the control. */
  id: string;
  label: ReactNode;
  hint?: ReactNode;
  children?: ReactNode;
  style?: CSSProperties;
}

/**
 * The control in `children` must carry the same `id`, or the label does not belong to it.
 */
export const Isian = ({ id, label, hint, children, style }: PropsIsian) => (
  <div className="isian" style={style}>
    <label htmlFor={id}>{label}</label>
    {children}
    {hint ? <small>{hint}</small> : null}
  </div>
);

/**
 * The title is not a label element, so the control needs an accessible name of its own.
 */
export const BarisSetelan = ({
  title,
  note,
  children,
}: {
  title: ReactNode;
  note?: ReactNode;
  children?: ReactNode;
}) => (
  <div className="baris-setelan">
    <div>
      <b>{title}</b>
      {note ? <small>{note}</small> : null}
    </div>
    {children}
  </div>
);
