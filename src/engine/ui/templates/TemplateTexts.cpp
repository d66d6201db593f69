/*
 * Forwards label texts to the one localiser that was set; while none is set, calls do nothing.
 */
#include "engine/ui/templates/TemplateTexts.h"

#include "engine/object/ProcessWide.h"

static ProcessWide<TextLocaliser> current;

void SetTextLocaliser(TextLocaliser localiser) { *current = std::move(localiser); }
void GiveLocalisedText(GameObject* label, const std::string& key) {
  if (*current) (*current)(label, key);
}
