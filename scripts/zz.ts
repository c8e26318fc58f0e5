import { createServer } from 'node:http'
import { createBackend } from '#backend/create-backend.ts'
import { BackendHost } from '#backend/host.ts'
import { openPhone } from '../e2e/support/phone.ts'
import { launchChromium } from './setup/chromium.ts'
import { listenFrom } from './setup/listen.ts'
const host = new BackendHost(createBackend)
const address = await listenFrom(createServer((a,b)=>host.handle(a,b)), 5400)
const b = await launchChromium()
const { accounts, payments, orders } = host.current
const c = accounts.create('09350000001')
const o = orders.create(c, { family:'gift_card', title:'گیفت کارت اپل ۲۵ دلاری', items:[{title:'x', subtotal: 2625700}], deliver:()=>[]})
const pay = payments.payOrder(o, {method:'gateway', useWallet:false})
const q = await (await openPhone(b)).newPage()
q.on('console', m=>console.log(m.text())); q.on('pageerror', m=>console.log(m))
await q.goto(address+'/backend/bank/'+pay.id); await q.screenshot({path:'/tmp/ground/bank.png'})
await q.goto(address+'/backend/identity/'+c.id); await q.screenshot({path:'/tmp/ground/kyc.png'})
await q.goto(address+'/backend/bank/'+pay.id);
await q.getByRole('button',{name:'پرداخت', exact:true}).click(); await new Promise(r=>setTimeout(r,500)); console.log(pay.status, q.isClosed())
if(!q.isClosed()) await q.screenshot({path:'/tmp/ground/bank2.png'})
process.exit()
