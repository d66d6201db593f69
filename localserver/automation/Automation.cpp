/*
 * Hands out scripts one at a time and keeps a log of each run in memory. The constructor reads the
 * list of scripts with their variables; Control can queue others, which go first. SendNextScript
 * starts a run and tells the client its id, and the client sends that id back with its status and
 * log messages, which FindRun matches to the run.
 */
#include "automation/Automation.h"

#include <algorithm>
#include <fstream>
#include <sstream>

#include "common/Definitions.h"
#include "common/Xml.h"

namespace localserver {

namespace {

Reply Outcome(const char* root, const char* result) {
  pugi::xml_document document;
  Set(document.append_child(root), "result", result);
  return {.body = ToText(document)};
}

}  // namespace

Automation::Automation(const std::filesystem::path& data) : folder(data / "scripts") {
  const auto& document = Definitions(data / "server/scripts.xml");
  for (const auto script : document.first_child().children("script")) {
    Order& order = list.emplace_back(Order{script.attribute("file").value(), {}});
    for (const auto variable : script.children("setvar")) {
      order.variables.emplace_back(variable.attribute("key").value(), variable.attribute("value").value());
    }
  }
}

bool Automation::Serves(const std::string& path) const {
  if (path == "/getscript" || path == "/setstatus" || path == "/addlogmessage") return true;
  // Only names directly below the root qualify: "/a.xml" may be a script, "/media/a.xml" is not.
  // The file must also exist in the script folder, so that other XML paths are left to the rest of
  // the server.
  const bool isFile = path.ends_with(".xml") && path.find('/', 1) == std::string::npos;
  return isFile && std::filesystem::is_regular_file(folder / path.substr(1));
}

Reply Automation::Answer(const Request& request, CallRecord& record) {
  record.operation = request.path.substr(1);
  record.parameters = request.form;
  if (request.method == "GET") {
    std::ostringstream text;
    // The temporary file stream lives until the end of the statement, long enough for its buffer
    // to be copied.
    text << std::ifstream(folder / record.operation).rdbuf();
    return {.body = std::move(text).str()};
  }
  if (record.operation == "getscript") {
    CheckNames("ignore", request.form);
    return SendNextScript();
  }
  if (record.operation == "setstatus") {
    CheckNames("scriptId scriptName status", request.form);
    const std::string status = Find(request.form, "status");
    // Checked before the run is looked up, so a wrong status changes nothing.
    if (status != "SUCCESS" && status != "FAILED") throw Violation("no such status: " + status);
    ScriptRun* run = FindRun(request.form);
    if (run) run->status = status;
    return Outcome("setScriptStatusResponse", run ? "SUCCESS" : "SCRIPT_NOT_FOUND");
  }
  CheckNames("scriptId scriptName message", request.form);
  ScriptRun* run = FindRun(request.form);
  if (run) run->lines.push_back(Find(request.form, "message"));
  return Outcome("addLogMessageResponse", run ? "SUCCESS" : "SCRIPT_NOT_FOUND");
}

Reply Automation::SendNextScript() {
  // Queued scripts go out even when the list is switched off. The check for an empty list also
  // protects the modulo below.
  if (ordered.empty() && (!isOn || list.empty())) return StatusReply(404, "no script waits");
  // This must be a copy, because pop_front destroys the queued entry. With 3 scripts and next at
  // 4, the list gives index 1; a queued script doesn't advance next.
  const Order order = ordered.empty() ? list[next++ % list.size()] : ordered.front();
  if (!ordered.empty()) ordered.pop_front();
  runs.push_back({.file = order.file});

  pugi::xml_document document;
  auto response = document.append_child("getScriptResponse");
  Set(response, "result", "SUCCESS");
  Set(response, "script", order.file);
  // The run is already added, so the size is its id: the first run gets 1.
  Set(response, "scriptId", runs.size());
  for (const auto& [key, value] : order.variables) {
    auto variable = response.append_child("setvar");
    Set(variable, "key", key);
    Set(variable, "value", value);
  }
  return {.body = ToText(document)};
}

Automation::ScriptRun* Automation::FindRun(const Fields& form) {
  const auto id = static_cast<std::size_t>(std::atoi(Find(form, "scriptId").c_str()));
  // A missing or unreadable id becomes 0 and is refused, and a negative one becomes a huge number.
  // The name must match as well, since ids start again at 1 with each start of the server.
  if (id < 1 || id > runs.size() || runs[id - 1].file != Find(form, "scriptName")) return nullptr;
  return &runs[id - 1];
}

std::string Automation::ListRuns() const {
  pugi::xml_document document;
  auto all = document.append_child("runs");
  for (const ScriptRun& run : runs) {
    auto entry = all.append_child("run");
    Set(entry, "script", run.file);
    Set(entry, "status", run.status);
    for (const std::string& line : run.lines) AddText(entry, "line", line);
  }
  return ToText(document);
}

Reply Automation::Control(const Fields& query) {
  if (const std::string file = Find(query, "next"); !file.empty()) {
    const auto known = std::ranges::find(list, file, &Order::file);
    // A file from the list brings its variables along; any other is queued without variables.
    ordered.push_back(known == list.end() ? Order{file, {}} : *known);
  }
  if (Has(query, "list")) isOn = Find(query, "list") != "off";
  // A script that was just queued is not among the runs until a client fetches it.
  return {.body = ListRuns()};
}

}  // namespace localserver
