/** How many have used a template, such as "9999人参与" or "1w+ 人参与". */
export const participants = (useNum = 0) => `${useNum >= 10_000 ? `${Math.floor(useNum / 10_000)}w+ ` : useNum}人参与`;
