#pragma once
#include <string>
#include <vector>

// Splits a text about club activity into plain text and links, as in [label](type:data).
// Nothing in the game uses it yet.
class CountryClubActivityHelper {
 public:
  struct Link {
    std::string label, type, data;
  };

  void ParseElements(const std::string& activity);

  std::string GetLabelForType(const std::string& type) const;
  const Link* GetLinkForType(const std::string& type) const;
  std::string GetTextAtIndex(std::size_t index) const;

  std::vector<Link> links;
  std::vector<std::string> text;  // the text between the links
};
