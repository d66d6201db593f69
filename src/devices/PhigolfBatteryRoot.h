#pragma once
#include "engine/object/GameObject.h"
#include "engine/ui/templates/Template.h"

class PhigolfSwingDevice;

// The gauge for one model of the sensor
class PhigolfBatteryEntry final : public TemplateParts {
 public:
  void UpdateBatteryIndicator(const PhigolfSwingDevice& sensor, bool isSleeping);

 private:
  Part<GameObject> BatteryBar1{this, "BatteryBar1"}, BatteryBar2{this, "BatteryBar2"};
  Part<GameObject> BatteryBar3{this, "BatteryBar3"}, BatteryBar4{this, "BatteryBar4"};
  Part<GameObject> BatteryCritical{this, "BatteryCritical"}, Disconnected{this, "Disconnected"};
  Part<GameObject> Sleeping{this, "Sleeping"};
};

// The battery of the current swing sensor, shown in the header. The level is requested every two minutes.
class PhigolfBatteryRoot final : public TemplateParts {
 public:
  static Ref<PhigolfBatteryRoot> Create(GameObject* parent);

 private:
  void Created() override;
  void Enabled() override;
  void FollowDevice();
  void OnStateChanged();
  void SetModel();
  void UpdateBatteryIndicator();
  Routine AskForLevel();

  Part<PhigolfBatteryEntry> PhigolfOriginalBattery{this, "PhigolfOriginalBattery"};
  Part<PhigolfBatteryEntry> PhigolfPlusBattery{this, "PhigolfPlusBattery"};
  Weak<PhigolfSwingDevice> device;
  Weak<PhigolfBatteryEntry> entry;  // gauge for this model
  bool isSleeping = false;
};
