#include <benchmark/benchmark.h>
#include <charconv>
#include <malloc.h>
#include <pugixml.hpp>

#include "bench/Figures.h"
#include "bench/Timing.h"
#include "engine/data/PackedXml.h"
#include "engine/data/XmlFields.h"

namespace {
struct Club {
  std::string id, name;
  std::int32_t level = 0;
  float distance = 0;
  bool isRental = false;
  void Fields(XmlFields& f) {
    f.Attribute("id", id);
    f.Attribute("name", name);
    f.Attribute("level", level);
    f.Attribute("distance", distance);
    f.Attribute("rental", isRental);
  }
};
struct Set {
  std::string brand;
  std::vector<Club> clubs;
  void Fields(XmlFields& f) {
    f.Element("brand", brand);
    f.List("clubs", "club", clubs);
  }
};
struct Equipment {
  std::vector<Set> sets;
  void Fields(XmlFields& f) { f.List(nullptr, "set", sets); }
};

// 40,000 elements in about 1.5 MB, laid out as the media server's definition files are.
std::string DefinitionFile() {
  std::string xml = "<equipment>\n";
  for (int set = 0, club = 0; set < 2857; ++set) {
    xml += "\t<set>\n\t\t<brand>Zuzu</brand><clubs>\n";
    for (int i = 0; i < 11; ++i, ++club) {
      xml += "<club id=\"c" + std::to_string(club) + "\" level=\"" + std::to_string(club % 40) +
             "\" distance=\"21.5\"/>\n";
    }
    xml += "</clubs></set>\n";
  }
  return xml + "</equipment>";
}

// A definition file is read once per start, so each run begins without memory kept from the last one.
template <class F>
void TimeAnew(double& fastest, const F& work) {
  malloc_trim(0);
  TimeThread(fastest, work);
}
}  // namespace

static void ReadDefinitionFile(benchmark::State& state) {
  const std::string xml = DefinitionFile(), packed = PackXml(xml);
  double bare = 0, text = 0, binary = 0;
  for (auto _ : state) {
    TimeAnew(bare, [&] {
      std::string copy = xml;
      pugi::xml_document document;
      benchmark::DoNotOptimize(document.load_buffer_inplace(copy.data(), copy.size()));
    });
    TimeAnew(text, [&] { benchmark::DoNotOptimize(ParseXml<Equipment>(xml)); });
    TimeAnew(binary, [&] { benchmark::DoNotOptimize(ParseXml<Equipment>(packed)); });
  }
  state.counters["bare parse, ms"] = bare * 1000;
  state.counters[AtMost("text/bare parse", 2.5)] = text / bare;
  state.counters[AtMost("packed/text", 1)] = binary / text;
}
BENCHMARK(ReadDefinitionFile);

template <class T>
static void FormatNumber(benchmark::State& state) {
  std::vector<T> numbers;
  for (int i = 0; i < 10'000; ++i) numbers.push_back(T(i * 7919 % 100'000) / T(std::is_integral_v<T> ? 1 : 64));
  double bare = 0, text = 0, grouped = 0;
  for (auto _ : state) {
    TimeThread(bare, [&] {
      char digits[32];
      for (const T number : numbers) benchmark::DoNotOptimize(std::to_chars(digits, std::end(digits), number));
    });
    TimeThread(text, [&] {
      for (const T number : numbers) benchmark::DoNotOptimize(ToText(number));
    });
    TimeThread(grouped, [&] {
      for (const T number : numbers) benchmark::DoNotOptimize(ToText(number, "N1"));
    });
  }
  state.counters["std::to_chars, ns"] = bare * 1e5;
  state.counters[AtMost("text/std::to_chars", 3)] = text / bare;
  state.counters["text with a format/std::to_chars"] = grouped / bare;
}
BENCHMARK(FormatNumber<std::int32_t>);
BENCHMARK(FormatNumber<float>);
BENCHMARK(FormatNumber<double>);
