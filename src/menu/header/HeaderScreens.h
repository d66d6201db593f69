#pragma once
#include "engine/object/Component.h"

class BoostRemainingTimePanel;
class HeaderCommand;
struct PowerUpItem;
enum class InAppSubPanel;

// Screens that the header opens on top of the current one: purchases, dialogs, and the remaining times of power-ups.
// All but the last are child commands of the header.
class HeaderScreens final : public Component {
 public:
  Routine OpenPurchaseFlow(InAppSubPanel page);
  Routine RenewMembership(PowerUpItem membership);
  void OpenBoostDialog();

  bool AreOpen() const;
  void Close();

 private:
  HeaderCommand* Header() const;

  Ref<BoostRemainingTimePanel> boostPanel;
  bool purchaseFlowUp = false;
};
