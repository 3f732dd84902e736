import { useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { goBack } from '@/app/navigation/navigation';
import { showToast } from '@/ui/dialogs/toast';
import { PasswordField } from '@/ui/fields/PasswordField';
import { TextField } from '@/ui/fields/TextField';
import { Screen } from '@/ui/screen/Screen';
import { Form } from '../shared/Form';
import { useSubmit } from '../shared/useSubmit';

/** Trusts the device in hand, under a name of the user's choice. */
export function AddTrustDeviceScreen() {
  const { trustDevice } = useStores();
  const [name, setName] = useState('');
  const [fundPassword, setFundPassword] = useState('');
  const { submit, ...sending } = useSubmit('信任装置');

  return (
    <Screen title="新增信任装置">
      <Form
        {...sending}
        lead="新增信任装置"
        submitText="确定"
        isFilled={Boolean(name && fundPassword)}
        onSubmit={() => submit(() => trustDevice.addBindDevice({ name, fundPassword }), { onSent })}
      >
        <TextField
          label="装置名称"
          placeholder="请输入装置名称，例如：我的iPhone"
          maxLength={16}
          enterKeyHint="done"
          value={name}
          onChange={setName}
        />
        <PasswordField
          label="资金密码"
          placeholder="请输入6位数字的密码"
          autoComplete="off"
          maxLength={6}
          enterKeyHint="done"
          value={fundPassword}
          onChange={setFundPassword}
        />
      </Form>
    </Screen>
  );
}

function onSent(isOnTop: () => boolean) {
  showToast('新增成功', { onHidden: () => isOnTop() && goBack() });
}
