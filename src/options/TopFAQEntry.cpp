/*
 * Fills the help page with three topics, each a copy of one prefab placed in the table. A topic's
 * key selects its texts, and its button calls the function that was passed for it.
 */
#include "options/TopFAQEntry.h"

#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "state/options/OptionsLogic.h"

void OptionsHelpCenterTopicEntry::Init(const std::string& header, const std::string& body,
                                       const std::string& buttonText, const std::string& spriteName) {
  headerLabel->SetText(header);
  bodyLabel->SetText(body);
  buttonLabel->SetText(buttonText);
  sprite->SetName(spriteName);
}

void TopFAQEntry::Init() {
  AddTopic("01_FAQ", "FAQ", "options_faq", OptionsLogic::FAQ);
  AddTopic("02_Contact", "Contact", "options_contact", OptionsLogic::Contact);
  AddTopic("03_Glossary", "Glossary", "options_glossary", OptionsLogic::Glossary);
}
void TopFAQEntry::AddTopic(const char* name, const std::string& key, const char* sprite, void (*open)()) {
  const auto topic = Instantiate(helpCenterPrefab, faqTable);
  topic->gameObject->name = name;
  // The key "FAQ" gives "OptionsPanelHelpCenter.FAQHeader", and likewise Body and Button, so a new
  // topic needs all three strings.
  const std::string stem = "OptionsPanelHelpCenter." + key;
  topic->Init(StringTable::GetString(stem + "Header"), StringTable::GetString(stem + "Body"),
              StringTable::GetString(stem + "Button"), sprite);
  // `open` is captured by value because the click comes long after AddTopic has returned.
  topic->button->onClick.Add(this, [open](GameObject*) { open(); });
}
