/*
 * Fills the offer panel with the distance to the pin and the price in strokes, and hands its two
 * buttons to the caller as one click listener.
 */
#include "devices/SkyTrakAutoPuttPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "play/texts/UnitHelper.h"
#include "ui/ClickListener.h"

PANEL(CreateSkyTrakAutoPuttPanel, SkyTrakAutoPuttPanel, "SkyTrakAutoPuttPanel", FixedSize)

void SkyTrakAutoPuttPanel::Init(const GamePlayVars::SkyTrakAutoPuttDef& offer, float distanceToPin) {
  distanceLabel->SetText(Format(StringTable::GetString("skytrak.distance"),
                                {UnitHelper::GetDistanceAndUnitsFromFeet(distanceToPin, true)}));
  // The singular text is for exactly one stroke; an offer of 2 uses "skytrak.strokes".
  const char* count = offer.strokes == 1 ? "skytrak.stroke" : "skytrak.strokes";
  strokesLabel->SetText(Format(StringTable::GetString(count), {offer.strokes}));
}
Ref<ClickListener> SkyTrakAutoPuttPanel::CreateClickListener() const { return ListenTo(strokeButton, tryPuttButton); }
