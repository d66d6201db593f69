/*
 * Offers a view without logic of its own: the caller names a state, the panel looks up its
 * appearance, and clicks return through a listener that the caller holds. Model and update
 * progress have methods of their own because they vary within a view.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

class ClickListener;

// Shows the state of the connection to the swing sensor: an image, a text and up to two buttons.
class PhigolfConnectPanel final : public BasePanel {
 public:
  // Each value needs a row in the table of LookOf, or Show throws.
  enum class View {
    Searching,
    Connecting,
    Connected,
    NotFound,
    LostConnection,
    FirmwareAvailable,
    FirmwareUpdate,
    FirmwareSuccess,
    FirmwareFailed,
    Sleeping,
    DeviceCharging,
    CheckingPermissions,
    AndroidPermissionFailure,
    MinimumAPI,
    MinimumSpec
  };

  void Show(View view);
  void ShowConnected(const std::string& model);
  // Changes only the number, so it is meant for use while FirmwareUpdate is shown.
  void SetFirmwareUpdateRate(int percent);
  Ref<ClickListener> CreateClickListener() const;

 private:
  using Picture = Part<GameObject> PhigolfConnectPanel::*;
  // The picture is a pointer to a member, not to an object. One static table can thus serve every
  // panel instance.
  struct Look {
    Picture picture;
    const char* text;
    const char* first;  // of the two buttons; null: hidden
    const char* second;
  };
  static const Look& LookOf(View view);

  // A new picture must also be added to the list in Show.
  Part<GameObject> searchingParent{this, "searchingParent"}, connectingParent{this, "connectingParent"};
  Part<GameObject> connectedParent{this, "connectedParent"}, noSensorFound{this, "noSensorFound"};
  Part<GameObject> firmwareUpdate{this, "firmwareUpdate"}, firmwareFail{this, "firmwareFail"};
  Part<GameObject> firmwareComplete{this, "firmwareComplete"}, deviceSleeping{this, "deviceSleeping"};
  Part<GameObject> deviceChargingParent{this, "deviceChargingParent"};
  Part<GameObject> androidPermissionParent{this, "androidPermissionParent"};
  Part<GameObject> checkingPermissionsParent{this, "checkingPermissionsParent"};
  Part<Label> infoLabel{this, "infoLabel"}, firmwareUpdatePercent{this, "firmwareUpdatePercent"};
  Part<Label> button1Label{this, "button1Label"}, button2Label{this, "button2Label"};
  Part<Button> button1{this, "button1"}, button2{this, "button2"};
  Part<Sprite> deviceSprite{this, "deviceSprite"};
};
Ref<PhigolfConnectPanel> CreatePhigolfConnectPanel();
