#pragma once
#include "engine/data/Enumeration.h"
#include "engine/files/Settings.h"
#include "engine/object/Event.h"

// A setting that the player can change.
class Option {
 public:
  Option() = default;
  virtual ~Option() = default;
  Option(const Option&) = delete;
  Option& operator=(const Option&) = delete;

  Event<void()> onChange;  // raised by `Set` (not in CustomEquipmentOption and LanguageOption), never by `Reset`
  virtual void Reset() {}
};

template <class T>
class ValueOption : public Option {
 public:
  virtual T Get() const = 0;
  virtual void Set(T value) = 0;
};
using IntOption = ValueOption<std::int32_t>;
using FloatOption = ValueOption<float>;
template <NamedEnum E>
using EnumOption = ValueOption<E>;

class BoolOption : public ValueOption<bool> {
 public:
  virtual bool CanChange() const { return true; }  // whether this device supports the feature
  void Toggle() { Set(!Get()); }
};

// Stored in the device's settings under `key`.
class BoolPrefOption : public BoolOption {
 public:
  BoolPrefOption(const char* key, bool defaultValue) : key(key), defaultValue(defaultValue) {}
  bool Get() const override;
  void Set(bool value) override;
  void Reset() override { Settings::Remove(key); }

 private:
  const char* const key;
  const bool defaultValue;
};

// The setting holds the opposite of what the player sees.
class InvertedBoolPrefOption final : public BoolPrefOption {
 public:
  InvertedBoolPrefOption(const char* key, bool defaultValue) : BoolPrefOption(key, !defaultValue) {}
  bool Get() const override { return !BoolPrefOption::Get(); }
  void Set(bool value) override { BoolPrefOption::Set(!value); }
};

// The constructor stores the default if there is no setting yet.
class FloatPrefOption : public FloatOption {
 public:
  FloatPrefOption(const char* key, float defaultValue);
  float Get() const override { return Settings::Float(key, defaultValue); }
  void Set(float value) override;
  void Reset() override { Settings::Remove(key); }

 private:
  const char* const key;
  const float defaultValue;
};

template <NamedEnum E>
class EnumPrefOption final : public EnumOption<E> {
 public:
  EnumPrefOption(const char* key, E defaultValue) : key(key), defaultValue(defaultValue) {}
  E Get() const override {  // older or edited settings may hold an undefined value
    const E stored = E(Settings::Int(key, std::int32_t(defaultValue)));
    return IsDefined(stored) ? stored : defaultValue;
  }
  void Set(E value) override {
    Settings::SetInt(key, std::int32_t(value));
    this->onChange.Raise();
  }
  void Reset() override { Settings::Remove(key); }

 private:
  const char* const key;
  const E defaultValue;
};
