#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// A help topic that links to a page of our web site.
class OptionsHelpCenterTopicEntry final : public TemplateParts {
 public:
  void Init(const std::string& header, const std::string& body, const std::string& buttonText,
            const std::string& spriteName);

  Part<Button> button{this, "button"};

 private:
  Part<Label> headerLabel{this, "headerLabel"};
  Part<Label> bodyLabel{this, "bodyLabel"};
  Part<Label> buttonLabel{this, "buttonLabel"};
  Part<Sprite> sprite{this, "sprite"};
};

// The help page of the settings: FAQ, contact and glossary.
class TopFAQEntry final : public TemplateParts {
 public:
  void Init();

 private:
  void AddTopic(const char* name, const std::string& key, const char* sprite, void (*open)());

  Part<OptionsHelpCenterTopicEntry> helpCenterPrefab{this, "helpCenterPrefab"};
  Part<GameObject> faqTable{this, "faqTable"};
};
