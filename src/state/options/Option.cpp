/*
 * Stores boolean and float options in the device's settings. Each setter writes before it raises
 * `onChange`, so handlers that call `Get` see the new value.
 */
#include "state/options/Option.h"

#include "core/settings/PlayerPrefsHelper.h"

bool BoolPrefOption::Get() const { return PlayerPrefsHelper::GetBool(key, defaultValue); }
void BoolPrefOption::Set(bool value) {
  PlayerPrefsHelper::SetBool(key, value);
  onChange.Raise();
}

FloatPrefOption::FloatPrefOption(const char* key, float defaultValue) : key(key), defaultValue(defaultValue) {
  if (!Settings::Has(key)) Settings::SetFloat(key, defaultValue);
}
void FloatPrefOption::Set(float value) {
  Settings::SetFloat(key, value);
  onChange.Raise();
}
