/** What somebody has to know before the money is taken: it is asked once for a purchase. */
export type Agreement = ReturnType<typeof openAgreement>;

export function openAgreement(ask: (words: string) => Promise<boolean>) {
  const known = new Set<string>();
  let news: string | undefined;
  return {
    /** Whether it holds the words already; otherwise they are what is asked next. */
    holds(words: string | undefined) {
      if (!words || known.has(words)) return true;
      news = words;
      return false;
    },
    /** Asks what it has turned out not to hold. Answers whether the user agrees to more than before. */
    async grows() {
      const words = news;
      news = undefined;
      if (!words || !(await ask(words))) return false;
      known.add(words);
      return true;
    },
  };
}
