#include "devices/SkyTrakAutoPuttPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "play/texts/UnitHelper.h"
#include "ui/ClickListener.h"
#include "ui/PanelFactory.h"

PANEL(CreateSkyTrakAutoPuttPanel, SkyTrakAutoPuttPanel, "SkyTrakAutoPuttPanel", FixedSize)

void SkyTrakAutoPuttPanel::Init(const GamePlayVars::SkyTrakAutoPuttDef& offer, float distanceToPin) {
  distanceLabel->SetText(Format(StringTable::GetString("skytrak.distance"),
                                {UnitHelper::GetDistanceAndUnitsFromFeet(distanceToPin, true)}));
  strokesLabel->SetText(Format(StringTable::GetString("skytrak.strokes"), {offer.strokes}));
}
Ref<ClickListener> SkyTrakAutoPuttPanel::CreateClickListener() const { return ListenTo(strokeButton, tryPuttButton); }
