#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/web/WebTransfer.h"

// UTF-8, everything but letters, digits and - _ . ~ as %XX.
std::string EscapeUrl(std::string_view text);
std::string UnescapeUrl(std::string_view text);  // "+" is a blank; a "%" without two hex digits stays

// The fields of a form, in order. With a file among them it is sent as multipart.
class WebForm {
 public:
  void Add(std::string name, std::string value);
  void AddFile(std::string name, std::string content, std::string fileName, std::string type);
  std::string Body() const;
  std::string ContentType() const;

 private:
  struct Field {
    std::string name, value, fileName, type;
  };
  std::vector<Field> fields;
  std::string boundary;
};
