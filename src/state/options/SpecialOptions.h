#pragma once
#include "core/terms/SwingDeviceType.h"
#include "engine/device/Display.h"
#include "state/options/Option.h"

// Options whose value isn't simply a setting of this device.
namespace OptionsLogic {
ENUM(AutoActivateOption, None, UseOnly, PurchaseUse)

// These three live on the signed-in player's record, which the settings screen sends to the server.
class CustomEquipmentOption final : public BoolOption {
 public:
  bool Get() const override;
  void Set(bool value) override;
};
class CCPassOption final : public EnumOption<AutoActivateOption> {
 public:
  AutoActivateOption Get() const override;
  void Set(AutoActivateOption value) override;
};
class LanguageOption final : public IntOption {  // index into the list of languages
 public:
  std::int32_t Get() const override;
  void Set(std::int32_t index) override;
};

// Whether the client starts with this swing device. There is one at most, so switching one on switches the other off.
class SwingDeviceOption final : public BoolOption {
 public:
  SwingDeviceOption(SwingDeviceType device, SwingDeviceOption& other) : device(device), other(other) {}
  bool Get() const override;
  void Set(bool value) override;

 private:
  const SwingDeviceType device;
  SwingDeviceOption& other;
};

class ShadowsOption final : public BoolPrefOption {
 public:
  using BoolPrefOption::BoolPrefOption;
  bool CanChange() const override;
};
class VibrationOption final : public BoolPrefOption {
 public:
  using BoolPrefOption::BoolPrefOption;
  bool Get() const override { return CanChange() && BoolPrefOption::Get(); }
  bool CanChange() const override;
};

class SFXVolumeOption final : public FloatPrefOption {
 public:
  using FloatPrefOption::FloatPrefOption;
  void Reset() override;  // also takes effect at once
};

// Index into the list of display sizes, updated when the window's size has changed.
class ResolutionOption final : public IntOption {
 public:
  std::int32_t Get() const override;
  void Set(std::int32_t to) override;

 private:
  void Remember(std::int32_t chosen) const;

  mutable std::int32_t index = -1;
  mutable Display::Size windowSize;  // when `index` was set
};
}  // namespace OptionsLogic
