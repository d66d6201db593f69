#pragma once
#include "core/terms/SwingDeviceType.h"
#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

class BaseSwingDevice;
struct ShotData;

// Owns the swing device in use, and says for the whole client whether there is one.
class SwingDeviceManager final : public Component {
 public:
  static void Init();
  static SwingDeviceManager* Instance() { return *instance; }

  static SwingDeviceType swingDeviceMode() { return *mode; }
  static bool IsDeviceMode() { return *mode != SwingDeviceType::None; }
  static bool IsSkyTrakMode() { return *mode == SwingDeviceType::SkyTrak; }
  static bool IsPhigolfMode() { return *mode == SwingDeviceType::Phigolf; }

  static void SelectDevice(SwingDeviceType device);  // until the client ends; doesn't change the settings
  static BaseSwingDevice* Device();                  // null without a device
  static bool isDeviceReady();
  Event<void()> OnDeviceSelected;  // a new device was created

  // A simulated device counts as connected, and its swings are made up.
  static bool isConnectionSimulated() { return *isSimulated; }
  static void SimulateConnection(bool enable) { *isSimulated = enable; }
  static void SimulateSwing(const ShotData& shot);

 private:
  void ApplicationPaused(bool isPaused) override;

  Ref<BaseSwingDevice> device;
  static inline ProcessWide<Weak<SwingDeviceManager>> instance;
  static inline ProcessWide<SwingDeviceType> mode;
  static inline ProcessWide<bool> isSimulated;
};
