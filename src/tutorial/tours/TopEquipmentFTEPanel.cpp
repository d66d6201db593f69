/*
 * Fills the panel from two flags: isAdvanced picks the mode objects, isFirstVisit picks the
 * header, and both together pick the description.
 */
#include "tutorial/tours/TopEquipmentFTEPanel.h"

#include "core/strings/StringTable.h"

PANEL(CreateTopEquipmentFTEPanel, TopEquipmentFTEPanel, "TopEquipment/TopEquipmentFTEPanel", FixedSize)

void TopEquipmentFTEPanel::Init(bool isAdvanced, bool isFirstVisit) {
  advancedModeOn->SetActive(isAdvanced);
  normalModeOff->SetActive(isAdvanced);
  normalModeOn->SetActive(!isAdvanced);
  advancedModeOff->SetActive(!isAdvanced);
  // Ends the string key: a first visit in normal mode gives "Normal", a change to advanced gives
  // "ChangedAdvanced".
  const std::string text = std::string(isFirstVisit ? "" : "Changed") + (isAdvanced ? "Advanced" : "Normal");
  header->SetText(StringTable::GetExpandedString(isFirstVisit ? "TopEquipmentFTE_Header_Generic"
                                                              : "TopEquipmentFTE_Header_Advanced"));
  description->SetText(StringTable::GetExpandedString("TopEquipmentFTE_Message_" + text));
}
