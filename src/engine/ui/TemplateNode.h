#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// One element of a panel template, with its pieces put in and its sizes still as written.
struct TemplateNode {
  struct Attribute {
    std::string name, value;
  };

  std::string element, text;
  std::vector<Attribute> attributes;
  std::vector<TemplateNode> children;
  std::string file;
  int line = 0;
  float unit = 1;  // of the root that it was opened for

  const std::string* Find(std::string_view name) const;
  bool HasField(std::string_view field) const;
  std::string Where() const;  // "Panels/ConfirmPanel.xml:12"
};
