/** Rejects if the phone doesn't answer within `time` ms: some of its calls never return. */
export function withTimeout<Answer>(time: number, answer: Promise<Answer>): Promise<Answer> {
  return new Promise((done, fail) => {
    const limit = setTimeout(() => fail(new Error('The phone does not answer')), time);
    void answer.then(done, fail).finally(() => clearTimeout(limit));
  });
}
