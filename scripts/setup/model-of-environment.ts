import { ConnectedModel } from '#backend/ai/model/connected-model.ts'

/** For `createBackend`: the language model that the environment names, if any. */
export function modelOfEnvironment() {
  const { AI_MODEL: name, AI_URL: url = 'http://localhost:11434/v1', AI_KEY: key, AI_HEARING: hearing } = process.env
  if (!name) return {}
  const model = new ConnectedModel({ url, model: name, key, hearing })
  void model.fault().then((fault) => fault && console.log(fault))
  return { model }
}
