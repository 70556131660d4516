# Most of what the compiler reads for a file is the standard library, Qt, the test library and a few headers of our own
# that nearly every file includes. It reads them once, for all files of a kind, and compiles their functions once, too, but
# for releases, where it puts them into their callers. An include that is missing is found by tools/check when only some
# files have changed, unless a file that is joined with it has it.

set(standard <algorithm> <array> <chrono> <cmath> <concepts> <coroutine> <deque> <filesystem> <fstream> <functional>
  <map> <memory> <optional> <ranges> <set> <sstream> <stdexcept> <stop_token> <string> <tuple> <typeindex>
  <unordered_map> <variant> <vector> <fmt/format.h>)
set(qt <QAbstractListModel> <QGuiApplication> <QImage> <QPointer> <QQmlComponent> <QQmlEngine> <QQuickItem>
  <QQuickWindow> <QTimer> <QVariantAnimation> <QVariantList> <QtQuick/private/qquickitem_p.h>
  <QtQuick/private/qquickwindow_p.h>)
set(testing <gmock/gmock.h>)
# A change of these compiles all files of a kind, so no records stand here.
set(requests "api/requests/Controller.h" "core/enums/EnumTexts.h" "core/json/Json.h" "core/streams/ReactiveProperty.h"
  "core/time/Clock.h")
set(components "ui/kit/buttons/Pressable.h" "ui/kit/components/Component.h" "ui/kit/texts/LocalizedTextField.h")

function(zorna_headers name)
  cmake_parse_arguments(ARG "" "" "HEADERS;LINKS" ${ARGN})
  list(TRANSFORM ARG_HEADERS REPLACE "^([^<].*)" "\"\\1\"")
  list(TRANSFORM ARG_HEADERS PREPEND "#include " OUTPUT_VARIABLE includes)
  list(JOIN includes "\n" includes)
  # clang-tidy reads this source.
  file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/precompiled/${name}.cpp CONTENT "${includes}\n")
  add_library(${name} OBJECT EXCLUDE_FROM_ALL ${CMAKE_BINARY_DIR}/precompiled/${name}.cpp)
  target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR}/src)
  target_link_libraries(${name} PRIVATE ${ARG_LINKS})
  target_precompile_headers(${name} PRIVATE ${ARG_HEADERS})
  set_target_properties(${name} PROPERTIES
    CXX_COMPILER_LAUNCHER "${COMPILER_MEMORY};${PROJECT_SOURCE_DIR}/cmake/precompile")
  if(CMAKE_BUILD_TYPE STREQUAL "Debug" AND NOT APPLE AND NOT ANDROID)
    target_compile_options(${name} PRIVATE -fpch-codegen -ffunction-sections)
    add_library(${name}_code STATIC EXCLUDE_FROM_ALL $<TARGET_OBJECTS:${name}>)
    # What nobody calls is left out: some of it needs what the standard library keeps for itself.
    target_link_options(${name}_code INTERFACE -Wl,--gc-sections)
  endif()
endfunction()

zorna_headers(standard_headers HEADERS ${standard} LINKS fmt::fmt)
zorna_headers(request_headers HEADERS ${standard} ${requests} LINKS fmt::fmt)
zorna_headers(qt_headers HEADERS ${standard} ${qt} ${requests} ${components} LINKS fmt::fmt Qt6::QuickPrivate)
if(ZORNA_TESTS)
  zorna_headers(test_headers HEADERS ${standard} ${testing} ${requests} LINKS fmt::fmt GTest::gmock)
  zorna_headers(window_test_headers HEADERS ${standard} ${testing} ${qt} ${requests} ${components}
    LINKS fmt::fmt GTest::gmock Qt6::QuickPrivate)
endif()

# zorna_precompiled(TARGET HEADERS): TARGET reads these of the headers above ready-made.
function(zorna_precompiled target headers)
  target_precompile_headers(${target} REUSE_FROM ${headers})
  if(TARGET ${headers}_code)
    target_link_libraries(${target} PUBLIC ${headers}_code)
  endif()
endfunction()
