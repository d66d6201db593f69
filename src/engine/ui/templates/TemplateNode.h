#pragma once
#include <string>
#include <string_view>
#include <vector>

// One element of a template.
struct TemplateNode {
  struct Attribute {
    std::string name, value;
  };

  std::string element, text;
  std::vector<Attribute> attributes;
  std::vector<TemplateNode> children;
  std::string file;
  int line = 0;
  float unit = 1;            // of the root that it was opened for
  bool chalk = false;        // it lies on a light surface
  bool chalkInside = false;  // and its children

  const std::string* Find(std::string_view name) const;
  void Set(std::string_view name, std::string value);
  bool HasField(std::string_view field) const;
  std::string Where() const;  // "Panels/ConfirmPanel.xml:12"
};

// What is wrong with a template is logged, and fails the tests; the panel shows what it can.
void ReportTemplateFault(const TemplateNode& node, const std::string& fault);
