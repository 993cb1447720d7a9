import { createActor, fromPromise } from 'xstate';

import { rateOrderMachine } from './rateOrderMachine';

const settle = () => new Promise((resolve) => setTimeout(resolve));

it('sends one answer after the other, and of stars tapped meanwhile only the last', async () => {
  const sent: unknown[] = [];
  let arrive = () => {};
  const send = async <Sent extends { responseIds: readonly string[] }>(answer: Sent) => {
    sent.push(answer.responseIds[0]);
    await new Promise<void>((resolve) => {
      arrive = resolve;
    });
    return { answer };
  };
  const machine = rateOrderMachine.provide({
    actors: { saveStars: fromPromise(({ input }) => send(input)), submit: fromPromise(({ input }) => send(input)) },
  });
  const actorRef = createActor(machine).start();
  const answer = (rating: number, response = `${rating} stars`) => ({
    rating,
    questionId: '1',
    responseIds: [response],
    selectedChips: [],
  });
  for (const rating of [5, 2, 4]) actorRef.send({ type: 'RATE', answer: answer(rating) });
  for (const response of ['warm', 'twice']) actorRef.send({ type: 'SUBMIT', answer: answer(4, response) });
  actorRef.send({ type: 'RATE', answer: answer(1) });

  for (const sentSoFar of [['5 stars'], ['5 stars', '4 stars'], ['5 stars', '4 stars', 'warm']]) {
    expect(sent).toEqual(sentSoFar);
    arrive();
    await settle();
  }
  expect(actorRef.getSnapshot()).toMatchObject({ value: 'submitted', context: { rating: 4 } });
});
