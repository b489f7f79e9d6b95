/** The style of the pages on which forms are designed, filled in and read. */
export const formStyle = `
  body { --main: #4e78ff; --on-main: #fff; --accent: #4e78ff; }
  body { padding-bottom: 96px; }
  h1 { margin: 16px 16px 0; text-align: left; }
  .about { margin: 12px 16px 0; }
  h2 { margin: 0 0 8px; font-size: 16px; }
  section { margin: 12px 16px; padding: 16px; border-radius: 12px; background: #fff; }
  label { display: block; color: #4a5568; font-size: 14px; }
  input:not([type=checkbox], [type=radio], [type=file]), select, textarea {
    width: 100%; min-width: 0; box-sizing: border-box; padding: 8px 12px; border: 1px solid #dde2ec; border-radius: 8px;
    background: #fff; color: #333; font: inherit;
  }
  textarea { min-height: 88px; resize: vertical; }
  ::placeholder { color: #b3bac8; }
  :focus-visible { outline: 2px solid var(--main); outline-offset: -1px; }
  input[type=checkbox], input[type=radio] { width: 18px; height: 18px; margin: 0 8px 0 0; vertical-align: -3px; accent-color: var(--main); }
  fieldset { min-width: 0; margin: 0; padding: 0; border: 0; }
  ol, ul { margin: 0; padding: 0; list-style: none; }
  button { padding: 8px 16px; border: 0; border-radius: 20px; background: #f1f4fb; color: var(--accent); font: inherit; }
  button:disabled { opacity: 0.5; }
  .foot { position: fixed; inset: auto 0 0; display: grid; gap: 4px; padding: 8px 16px 16px; border-top: 1px solid #eceff5; background: #fff; }
  .foot button { padding: 10px; background: var(--main); color: var(--on-main); }
  output { color: #e34d59; font-size: 14px; text-align: center; }
  output:empty { display: none; }
  [hidden] { display: none !important; }`;

/** The colours of the parents' app. */
export const familyStyle = `
  body { --main: #ffca2c; --on-main: #333; --accent: #9a6a00; }`;
