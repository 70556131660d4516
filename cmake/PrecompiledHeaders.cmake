# Most of what the compiler reads for a file is the standard library, Qt and the test library. It reads them once, for
# all files of a kind. An include that is missing is found by tools/check.

set(standard <algorithm> <array> <chrono> <cmath> <concepts> <coroutine> <filesystem> <fstream> <functional> <map>
  <memory> <optional> <ranges> <set> <sstream> <stdexcept> <stop_token> <string> <tuple> <typeindex> <unordered_map>
  <variant> <vector>)
set(fmt <fmt/format.h>)
set(qt <QGuiApplication> <QImage> <QPointer> <QQmlComponent> <QQmlEngine> <QQuickItem> <QQuickWindow> <QTimer>)
set(testing <gmock/gmock.h>)

function(zorna_headers name)
  cmake_parse_arguments(ARG "" "" "HEADERS;LINKS" ${ARGN})
  file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/headers/${name}.cpp CONTENT "")
  add_library(${name} OBJECT EXCLUDE_FROM_ALL ${CMAKE_BINARY_DIR}/headers/${name}.cpp)
  target_link_libraries(${name} PRIVATE ${ARG_LINKS})
  target_precompile_headers(${name} PRIVATE ${ARG_HEADERS})
  set_target_properties(${name} PROPERTIES CXX_COMPILER_LAUNCHER ${PROJECT_SOURCE_DIR}/cmake/precompile)
endfunction()

if(CMAKE_CXX_COMPILER_ID STREQUAL "Clang")
  zorna_headers(standard_headers HEADERS ${standard} ${fmt} LINKS fmt::fmt)
  zorna_headers(qt_headers HEADERS ${standard} ${fmt} ${qt} LINKS fmt::fmt Qt6::Quick)
  if(ZORNA_TESTS)
    zorna_headers(test_headers HEADERS ${standard} ${fmt} ${testing} LINKS fmt::fmt GTest::gmock)
    zorna_headers(window_test_headers HEADERS ${standard} ${fmt} ${testing} ${qt}
      LINKS fmt::fmt GTest::gmock Qt6::Quick)
  endif()
endif()

# zorna_precompiled(TARGET HEADERS): TARGET reads these of the headers above ready-made.
function(zorna_precompiled target headers)
  if(TARGET ${headers})
    target_precompile_headers(${target} REUSE_FROM ${headers})
  endif()
endfunction()
