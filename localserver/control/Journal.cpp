#include "Journal.h"

#include <algorithm>
#include <array>
#include <iostream>

#include "common/Xml.h"

namespace localserver {

namespace {

constexpr std::size_t kMostRecords = 5000;

bool IsSecret(const std::string& key) {
  static constexpr std::array<std::string_view, 9> secrets = {"password",    "Password", "oldPassword",
                                                              "newPassword", "token",    "providerToken",
                                                              "bearer",      "captcha",  "TournamentCode"};
  return std::find(secrets.begin(), secrets.end(), key) != secrets.end();
}

}  // namespace

void Journal::Add(CallRecord record) {
  if (!record.violation.empty()) {
    std::cerr << "localserver: " << record.kind << ' ' << record.operation << ": " << record.violation << std::endl;
  }
  for (auto& [key, value] : record.parameters) {
    if (IsSecret(key)) value = "***";
  }
  records.push_back(std::move(record));
  if (records.size() > kMostRecords) records.pop_front();
}

std::string Journal::ToXml() const {
  pugi::xml_document document;
  auto log = document.append_child("log");
  for (const auto& record : records) {
    auto call = log.append_child("call");
    Set(call, "kind", record.kind);
    Set(call, "operation", record.operation);
    Set(call, "result", record.result);
    if (!record.violation.empty()) Set(call, "violation", record.violation);
    for (const auto& [key, value] : record.parameters) {
      auto parameter = call.append_child("parameter");
      Set(parameter, "key", key);
      Set(parameter, "value", value);
    }
  }
  return ToText(document);
}

}  // namespace localserver
