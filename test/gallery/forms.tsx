/*
 * Shows the form fields in their filled, empty, locked and faulty looks, together with the keypad.
 * Several fields write to one shared text, so typing in one changes others. The keypad and the
 * passcode field work on the same code, and a tap on that field brings the keypad back.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { asSum } from '@/app/lib/money';
import { CaptchaField } from '@/ui/fields/CaptchaField';
import { Keypad } from '@/ui/fields/Keypad';
import { PasscodeField } from '@/ui/fields/PasscodeField';
import { PasswordField } from '@/ui/fields/PasswordField';
import { PickField, TextField } from '@/ui/fields/TextField';
import { Txt } from '@/ui/text/Txt';
import { Group, Page } from './parts';

/**
 * A picture without a request, showing the same 7K3P the field is filled with. The colours' # is
 * written as %23, because a bare one would end the address there.
 */
const captcha =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' width='110' height='46'%3E%3Crect width='110' height='46' fill='%23ecf4fc'/%3E%3Ctext x='14' y='32' font-size='26' fill='%230f6397'%3E7K3P%3C/text%3E%3C/svg%3E";

export default function Forms() {
  const [text, setText] = useState('沿江支行');
  // Typed text passes through asSum before it is kept, so the field shows the cleaned sum and not
  // the raw input.
  const [sum, setSum] = useState('12.50');
  // Four digits of the six the keypad allows, so both a filled and an unfilled place can be seen.
  const [code, setCode] = useState('1234');
  const [open, setOpen] = useState(true);
  return (
    <View style={{ flex: 1 }}>
      <Page>
        <Group title="表单" style={{ gap: 0 }}>
          <TextField label="卡号" value="" placeholder="请输入银行卡号" onChange={setText} />
          <PickField label="银行" value="江南商业银行" onPress={() => undefined} />
          <TextField label="开户行" value={text} onChange={setText} autoFocus />
          <TextField label="姓名" value="李*明" onChange={setText} editable={false} error="卡号有误，请核对后重试" />
          <TextField
            label="金额"
            value={sum}
            onChange={(text) => setSum(asSum(text, 2))}
            end={<Txt style={{ marginLeft: 10 }}>元</Txt>}
          />
        </Group>
        <Group title="登录">
          <TextField icon="user-round" value="liming2026" placeholder="请输入用户名" onChange={setText} />
          <PasswordField icon="lock" value={text} placeholder="请输入密码" onChange={setText} />
          <CaptchaField
            icon="shield-check"
            value="7K3P"
            picture={captcha}
            onChange={setText}
            onRenew={() => undefined}
          />
          <PasscodeField value={code} onPress={() => setOpen(true)} />
        </Group>
      </Page>
      <Keypad
        open={open}
        text={code}
        maxDigits={6}
        places={0}
        onChange={setCode}
        onConfirm={() => setOpen(false)}
        onClose={() => setOpen(false)}
      />
    </View>
  );
}
