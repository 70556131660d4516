# zorna_library(NAME SOURCES... LINKS...): one layer of the house; includes are written from src/.
function(zorna_library name)
  cmake_parse_arguments(ARG "" "" "SOURCES;LINKS" ${ARGN})
  add_library(${name} STATIC ${ARG_SOURCES})
  target_include_directories(${name} PUBLIC ${PROJECT_SOURCE_DIR}/src)
  target_link_libraries(${name} PUBLIC ${ARG_LINKS})
  zorna_precompiled(${name} standard_headers)
  zorna_join(${name} 4000)
endfunction()

# zorna_join(TARGET BYTES [FOLDERS]): of what stands together in a folder, up to five files are compiled in one go, for the
# compiler spends most of its time on what all of them include. A change of one of them takes longer by the others, so
# together they have at most these bytes, as counted when CMake runs. What files keep to themselves needs names that
# differ within a folder. FOLDERS is a regular expression for the paths below the target's folder.
function(zorna_join target most_bytes)
  set_target_properties(${target} PROPERTIES UNITY_BUILD ON UNITY_BUILD_MODE GROUP)
  get_target_property(sources ${target} SOURCES)
  get_target_property(home ${target} SOURCE_DIR)
  foreach(source IN LISTS sources)
    cmake_path(ABSOLUTE_PATH source BASE_DIRECTORY ${home} OUTPUT_VARIABLE path)
    # What is generated stands elsewhere.
    cmake_path(IS_PREFIX home ${path} is_own)
    cmake_path(RELATIVE_PATH path BASE_DIRECTORY ${home})
    if(NOT is_own OR NOT path MATCHES "[.]cpp$" OR NOT path MATCHES "${ARGN}")
      continue()
    endif()
    cmake_path(GET path PARENT_PATH folder)
    file(SIZE ${home}/${path} size)
    math(EXPR bytes "0${bytes} + ${size}")
    list(LENGTH joined count)
    if(count EQUAL 5 OR bytes GREATER most_bytes OR NOT "${folder}" STREQUAL "${last_folder}")
      set(joined)
      set(bytes ${size})
      set(last_folder ${folder})
    endif()
    list(APPEND joined ${source})
    if(NOT joined STREQUAL source)
      list(GET joined 0 first)
      cmake_path(GET first STEM first)
      string(MAKE_C_IDENTIFIER "${folder}_${first}" group)
      set_source_files_properties(${joined} TARGET_DIRECTORY ${target} PROPERTIES UNITY_GROUP ${group})
    endif()
  endforeach()
endfunction()

# zorna_tests(NAME [EACH_ALONE] [DRAWN FILTER...] SOURCES... LINKS...): the tests of one room, one program that CTest
# runs. Long ones run each alone: side by side, and each with the whole time. Drawing effects takes some of that, so where
# any are DRAWN, only these are.
function(zorna_tests name)
  if(NOT ZORNA_TESTS)
    return()
  endif()
  cmake_parse_arguments(ARG "EACH_ALONE" "" "DRAWN;SOURCES;LINKS" ${ARGN})
  add_executable(${name} ${ARG_SOURCES})
  target_link_libraries(${name} PRIVATE ${ARG_LINKS} GTest::gmock GTest::gtest_main)
  # As the headers that it reads ready-made are compiled.
  target_compile_options(${name} PRIVATE -fPIC)
  if(Qt6::Test IN_LIST ARG_LINKS OR client_driver IN_LIST ARG_LINKS)
    zorna_precompiled(${name} window_test_headers)
  else()
    zorna_precompiled(${name} test_headers)
  endif()
  # What Qt keeps of a look from an earlier run may speak of types as they were then. The time is for a machine that is
  # busy with much else.
  set(properties PROPERTIES TIMEOUT 600 ENVIRONMENT QML_DISABLE_DISK_CACHE=1)
  if(ARG_EACH_ALONE)
    set(alone TEST_PREFIX ${name}. EXTRA_ARGS --gtest_brief=1 DISCOVERY_MODE PRE_TEST DISCOVERY_TIMEOUT 60 ${properties})
    if(ARG_DRAWN)
      list(JOIN ARG_DRAWN ":" drawn)
      gtest_discover_tests(${name} TEST_FILTER ${drawn} ${alone})
      gtest_discover_tests(${name} TEST_FILTER -${drawn} ${alone} ENVIRONMENT_MODIFICATION QT_QUICK_BACKEND=set:software)
    else()
      gtest_discover_tests(${name} ${alone})
    endif()
  else()
    add_test(NAME ${name} COMMAND ${name} --gtest_brief=1)
    set_tests_properties(${name} ${properties})
  endif()
endfunction()

# zorna_window_tests(NAME SOURCES... MODULES Kit... LINKS...): tests that press in real windows, with these QML modules
# at hand.
function(zorna_window_tests name)
  if(NOT ZORNA_TESTS)
    return()
  endif()
  cmake_parse_arguments(ARG "" "" "SOURCES;MODULES;LINKS" ${ARGN})
  zorna_tests(${name} SOURCES ${ARG_SOURCES} ${PROJECT_SOURCE_DIR}/cmake/WindowTests.cpp LINKS ${ARG_LINKS} Qt6::Test)
  zorna_use_modules(${name} ${ARG_MODULES})
endfunction()

# zorna_use_modules(TARGET Kit...): these QML modules, or all that there are, at hand for the looks of a program. One of
# its files includes QmlModules.h.
function(zorna_use_modules target)
  set(modules ${ARGN})
  if(NOT modules)
    get_property(modules GLOBAL PROPERTY ZORNA_MODULES)
  endif()
  set(imports "// The linker leaves out what nobody names.\n// NOLINTBEGIN(readability-identifier-naming)\n")
  foreach(module IN LISTS modules)
    string(TOLOWER zorna_${module} library)
    string(APPEND imports "void qml_register_types_Zorna_${module}();\n"
      "[[gnu::used]] static const auto kZorna${module} = &qml_register_types_Zorna_${module};\n")
    target_link_libraries(${target} PUBLIC ${library})
  endforeach()
  string(APPEND imports "// NOLINTEND(readability-identifier-naming)\n")
  file(CONFIGURE OUTPUT ${CMAKE_CURRENT_BINARY_DIR}/${target}_modules/QmlModules.h CONTENT "${imports}")
  target_include_directories(${target} PRIVATE ${CMAKE_CURRENT_BINARY_DIR}/${target}_modules)
endfunction()

# zorna_module(zorna_kit Zorna.Kit SOURCES... QML... LINKS...): one QML module, its types and its looks side by side.
# Looks that import it have its IMPORTS, too.
function(zorna_module name uri)
  string(REPLACE "Zorna." "" module ${uri})
  # Where Qt's own tools look for it.
  string(REPLACE "." "/" folder ${uri})
  set_property(GLOBAL APPEND PROPERTY ZORNA_MODULES ${module})
  cmake_parse_arguments(ARG "" "" "SOURCES;QML;SINGLETONS;IMPORTS;LINKS" ${ARGN})
  foreach(file IN LISTS ARG_QML ARG_SINGLETONS)
    get_filename_component(alias ${file} NAME)
    set_source_files_properties(${file} PROPERTIES QT_RESOURCE_ALIAS ${alias})
  endforeach()
  set_source_files_properties(${ARG_SINGLETONS} PROPERTIES QT_QML_SINGLETON_TYPE TRUE)
  # Ahead-of-time compiled bindings pay off in releases only; elsewhere they cost every build.
  if(NOT CMAKE_BUILD_TYPE STREQUAL "Debug")
    set(cachegen)
    # What the QML compiler writes hides its own variables.
    set(generated -Wno-shadow)
  else()
    set(cachegen NO_CACHEGEN)
    set(generated)
  endif()
  # Only here, for what the module adds beside itself has nothing for moc.
  add_library(${name} STATIC)
  set_target_properties(${name} PROPERTIES AUTOMOC ON AUTOMOC_EXECUTABLE ${CMAKE_BINARY_DIR}/moc
    AUTOMOC_MOC_OPTIONS "--include;${QT6_INSTALL_PREFIX}/${QT6_INSTALL_HEADERS}/QtQmlIntegration/qqmlintegration.h")
  if(NOT COMMAND _qt_internal_qml_copy_files_to_build_dir)
    # Older versions of Qt copy each look by itself.
    set(CMAKE_COMMAND ${PROJECT_SOURCE_DIR}/cmake/copy)
  endif()
  qt_add_qml_module(${name} URI ${uri} VERSION 1.0 NO_PLUGIN RESOURCE_PREFIX /qt/qml NO_LINT ${cachegen}
    OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/qml/${folder}
    IMPORTS ${ARG_IMPORTS} SOURCES ${ARG_SOURCES} QML_FILES ${ARG_QML} ${ARG_SINGLETONS})
  target_include_directories(${name} PUBLIC ${PROJECT_SOURCE_DIR}/src)
  target_link_libraries(${name} PUBLIC ${ARG_LINKS})
  target_compile_options(${name} PRIVATE ${generated})
  zorna_precompiled(${name} qt_headers)
  zorna_join(${name} 4000)
  if(ZORNA_TESTS)
    zorna_check_looks(${name} ${CMAKE_BINARY_DIR}/qml/${folder}/${name}.qmltypes ${ARG_QML} ${ARG_SINGLETONS})
  endif()
  # The generated registration includes each type's header by its bare name.
  foreach(file IN LISTS ARG_SOURCES)
    get_filename_component(folder ${file} DIRECTORY)
    target_include_directories(${name} PRIVATE ${CMAKE_CURRENT_SOURCE_DIR}/${folder})
  endforeach()
endfunction()

# A name in a look that nobody knows ends the build before the module is compiled.
function(zorna_check_looks module types)
  # With those of all modules that this one links.
  set_property(TARGET ${module} APPEND PROPERTY INTERFACE_LINK_DEPENDS ${types})
  set(looks ${ARGN})
  list(TRANSFORM looks PREPEND ${CMAKE_CURRENT_SOURCE_DIR}/)
  set(checked ${CMAKE_CURRENT_BINARY_DIR}/${module}.checked)
  add_custom_command(OUTPUT ${checked} DEPENDS ${looks} $<TARGET_PROPERTY:${module},INTERFACE_LINK_DEPENDS>
    COMMAND ${PROJECT_SOURCE_DIR}/tools/lint.py ${CMAKE_BINARY_DIR} ${looks}
    COMMAND touch ${checked}
    COMMENT "Looking at the names in the looks of ${module}")
  target_sources(${module} PRIVATE ${checked})
endfunction()

# zorna_resources(TARGET NAME FILE...): large files, which every program with TARGET finds below ":/NAME". They go into
# it as they are, for the compiler would take long over so many bytes, and the client reads them where they lie there.
function(zorna_resources target name)
  set(entries)
  foreach(file IN LISTS ARGN)
    get_filename_component(path ${file} ABSOLUTE)
    get_source_file_property(alias ${file} QT_RESOURCE_ALIAS)
    if(NOT alias)
      get_filename_component(alias ${file} NAME)
    endif()
    set_source_files_properties(${file} PROPERTIES QT_RESOURCE_ALIAS ${alias})
    string(APPEND entries "<file alias=\"${alias}\">${path}</file>\n")
  endforeach()
  if(APPLE)
    # Its assembler has other words for this.
    qt_add_resources(${target} ${name} PREFIX /${name} OPTIONS --no-compress FILES ${ARGN})
    return()
  endif()
  set(list ${CMAKE_CURRENT_BINARY_DIR}/${name}.qrc)
  file(CONFIGURE OUTPUT ${list} CONTENT "<RCC><qresource prefix=\"/${name}\">\n${entries}</qresource></RCC>\n")
  set(packed ${CMAKE_CURRENT_BINARY_DIR}/${name}.rcc)
  add_custom_command(OUTPUT ${packed} DEPENDS ${list} ${ARGN}
    COMMAND Qt6::rcc --binary --no-compress --output ${packed} ${list}
    COMMENT "Packing ${name}")
  set(library zorna_${name})
  set(bytes ${CMAKE_CURRENT_BINARY_DIR}/${name}.cpp)
  file(CONFIGURE OUTPUT ${bytes} @ONLY CONTENT [[
asm(".pushsection .rodata\n.globl @library@\n.balign 16\n@library@:\n.incbin \"@packed@\"\n.popsection");
]])
  set_source_files_properties(${bytes} PROPERTIES OBJECT_DEPENDS ${packed})
  add_library(${library} OBJECT ${bytes} ${PROJECT_SOURCE_DIR}/cmake/Resources.cpp)
  # The compiler's cache does not see what the assembler includes, and would give the files of yesterday.
  set_target_properties(${library} PROPERTIES CXX_COMPILER_LAUNCHER "")
  target_compile_definitions(${library} PRIVATE ZORNA_RESOURCES=${library})
  target_link_libraries(${library} PRIVATE Qt6::Core)
  target_link_libraries(${target} INTERFACE Qt6::Core $<TARGET_OBJECTS:${library}>)
endfunction()
